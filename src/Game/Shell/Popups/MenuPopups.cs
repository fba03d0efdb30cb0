namespace Kerbstorm;

/// <summary>The popups that the menu and its messages open by name.</summary>
public static class MenuPopups
{
    public static void Define()
    {
        Template.Add(AdvertisementPopup.Path, () => new AdvertisementPopup());
        Template.Add(NeedDiamondPopup.Path, () => new NeedDiamondPopup());
    }
}
