namespace Kerbstorm;

/// <summary>Whom a booster is meant for.</summary>
public enum BoosterType { DirectSelf, AOE, DirectOpponent }
