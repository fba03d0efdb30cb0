namespace Kerbstorm;

public sealed class GetYourPerfectLaunch : Popup
{
    public Action? PressedGiftClaim { get; set; }
}
