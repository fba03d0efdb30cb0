namespace Kerbstorm;

public enum Rarity { Common, Rare, Epic, Legend }
