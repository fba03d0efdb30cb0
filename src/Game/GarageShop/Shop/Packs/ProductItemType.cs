namespace Kerbstorm;

public enum ProductItemType { Bundle, Coin, Diamond, InstantBooster, NoAd }
