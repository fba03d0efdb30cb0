namespace Kerbstorm;

public sealed class WatchAndWinTab : Popup;
