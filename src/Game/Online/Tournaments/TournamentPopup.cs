namespace Kerbstorm;

public sealed class TournamentPopup : Popup;
