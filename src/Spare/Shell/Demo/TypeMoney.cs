namespace Kerbstorm;

/// <summary>What the demo shop takes and gives.</summary>
public enum TypeMoney { Coin = 0, Star = 1, Energy = 2, Dollar = 3, Treasure = 4 }
