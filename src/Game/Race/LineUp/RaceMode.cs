namespace Kerbstorm;

public enum RaceMode { Normal, Drift }
