namespace Kerbstorm;

/// <summary>The whole trophy road, where its gifts are claimed.</summary>
public sealed class ProgressPopup : Popup
{
    public ProgressPopup()
    {
        Active = false;
        Stays = true;
    }
}
