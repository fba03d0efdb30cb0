namespace Kerbstorm;

/// <summary>Yellow is the one thing to press, at most once a screen. Green gains, red ends, quiet is for the small print.</summary>
public enum ButtonKind { Primary, Second, Positive, Negative, Vip, Off, Quiet }
