namespace Kerbstorm;

/// <summary>The starter pack, offered by a message. After a refused question it stays open.</summary>
public sealed class ShopPackMessageBox : Popup
{
    public Pack Pack { get; private set; } = new();

    public void SetShopPackMessageBox(Pack pack)
    {
        Pack = pack;
        var contents = PackLooks.Contents(pack);
        var buy = PackLooks.BuyButton(pack, OnPressedShopPurchaseButton);
        var toShop = new Button("Interface", "Shop_SeeInShop") { Size = new(320, Space.Touch), Pressed = OnPressedGoToShopbutton };
        if (pack.carAmount > 0 && PackLooks.Bundle(pack) is { } bundle)
        {
            contents.Insert(0, PackLooks.CarPart(pack).Prize);
            Add(new BundleBoard(bundle, 420, OnPressedClose, BundleBoard.Tiles(contents), buy, toShop));
            return;
        }
        var lines = new Column
        {
            Gap = Space.Gap,
            Padding = 32,
            Children = [new Element { Height = 20 }, BundleBoard.Tiles(contents), buy, toShop],
        };
        Add(new Panel(PackLooks.Name(pack)) { Width = 664, Content = lines, Closed = OnPressedClose });
    }

    public void OnPressedShopPurchaseButton()
    {
        Report("");
        if (Pack.packid == null)
        {
            OnFailShop();
            return;
        }
        AppPurchaseController.BuyProduct(Pack.packid);
        AppPurchaseController.WhenAnswered(isGranted =>
        {
            if (isGranted)
                HandleSuccesfullPurchase();
        });
    }

    public void OnFailShop() => Close();

    public void OnPressedClose()
    {
        Report("cancel_button");
        Close();
    }

    public void OnPressedGoToShopbutton()
    {
        Report("view_offer_tapped");
        var menu = MenuController.Instance;
        menu.notifyPopup.starterPackMessage = HandBack != null;
        CloseAtOnce();
        ShopScreen.OpenAt(ShopTargetSection.None);
        menu.Screen<ShopScreen>().ClickStarterPack();
    }

    static void Report(string result) => FirebaseAnalyticController.SendLogEvent(
        "SpecialOfferPopup", ("offer_type", "bundle"), ("offer_name", "Starter Bundle"), ("result", result));

    void HandleSuccesfullPurchase()
    {
        ShopProfile.StartPackGive = true;
        CloseAtOnce();
    }
}
