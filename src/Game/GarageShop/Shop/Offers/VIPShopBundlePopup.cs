namespace Kerbstorm;

public sealed class VIPShopBundlePopup : Popup
{
    public bool nextToEvent;

    public void SetShopBundlePopup(Pack? pack) { }
}
