namespace Kerbstorm;

public enum ShopTargetSection { None, DiamondSection, CoinSection, BundleSection, LootsSection, BoosterSection, SpecialSection }
