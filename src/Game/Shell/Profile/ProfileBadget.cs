namespace Kerbstorm;

public sealed class ProfileBadget : Popup;
