namespace Kerbstorm;

public sealed class PerfectLaunchPopup : Popup;
