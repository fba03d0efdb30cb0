namespace Kerbstorm;

public enum TopButtonType { None = 0, Coin = 1, Energy = 2, Star = 3, Diamond = 4 }
