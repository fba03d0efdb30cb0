namespace Kerbstorm;

public sealed partial class ShopScreen : BaseScreen
{
    public ShopTargetSection ShopTargetSection;

    internal static string? ChosenCarId => null;

    public IEnumerator<Wait> InitShopScreen()
    {
        yield break;
    }

    public void GoToTarget() { }

    public void UpdateShopPacks(Pack pack) { }
}
