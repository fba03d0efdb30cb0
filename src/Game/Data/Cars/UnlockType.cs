namespace Kerbstorm;

public enum UnlockType { Unlocked, UnlockByMoney, UnlockByTrackComleted }
