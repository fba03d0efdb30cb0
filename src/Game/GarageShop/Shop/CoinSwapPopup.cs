namespace Kerbstorm;

public sealed class CoinSwapPopup : Popup;
