namespace Kerbstorm;

public enum CarType { Street, Offroad, Drift, Race, StreetOffroad }
