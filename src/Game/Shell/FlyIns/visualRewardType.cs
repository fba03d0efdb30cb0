namespace Kerbstorm;

public enum visualRewardType { Coin = 0, Diamond = 1, Star = 2, Car = 3, Booster = 4, InstantBooster = 5, PerfectLaunch = 6, Key = 7 }
