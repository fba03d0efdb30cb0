namespace Kerbstorm;

public enum ButtonClickEventType { BaseType, None, Custom, Amplitude, Appflyer, Firebase, GameAnalytics }
