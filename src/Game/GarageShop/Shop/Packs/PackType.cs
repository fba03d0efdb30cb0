namespace Kerbstorm;

public enum PackType { Bundle, Coin, Diamond, None }
