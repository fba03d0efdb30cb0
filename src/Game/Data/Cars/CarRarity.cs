namespace Kerbstorm;

public enum CarRarity { Common, Rare, Epic, Legend }
