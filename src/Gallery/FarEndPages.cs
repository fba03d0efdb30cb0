namespace Kerbstorm;

/// <summary>Somebody without VIP for whom nothing is left to collect: no screen may promise what cannot be had.</summary>
static class FarEndPages
{
    static readonly MadeUpPlayer player = new() { Level = 17, League = 15, Races = 640, HasEverything = true, Diamonds = 2385 };

    static MenuController Menu => MenuController.Instance;
    static ShopScreen Shop => Menu.Screen<ShopScreen>();

    [Pages]
    static void Define()
    {
        Add("Hub", () => { });
        Add("Road", ShowLegendRoad);
        Add("Shop", ShowWholeShop);
        Add("NoCards", () => Shop.HandlePurcheseLootPack(Shop.lootWithDiamond["GoldChestPack"]));
        Add("OnlyBoosters", ShowLastBoosterCards);
        Add("Doors", () => Menu.SetRaceTypeScreen());
        Add("Boss", () => Menu.raceTypeSelectionScreen.OnPressedBossScreen());
        Add("SlotsFull", () => ChestTip.Show(Menu.playScreen.regimeSelect.StarChest, "starChestFull", 0));
    }

    static void Add(string name, Action show) => Gallery.Add($"FarEnd/{name}", _ =>
    {
        player.OpenMenu(ChestPages.FillSlots);
        Host.Advance(1.2f); // the shelves are filled
        show();
    });

    /// <summary>One booster still has room for cards.</summary>
    static void ShowLastBoosterCards()
    {
        var booster = GameData.AllPlayerAbilityDatas[0];
        booster.abilityCollected = 1;
        PlayerProfile.SavePlayerAbilityData(booster, false);
        Shop.HandlePurcheseLootPack(Shop.lootWithDiamond["GoldChestPack"]);
    }

    static void ShowLegendRoad()
    {
        Menu.OnPressedProgressPopup();
        Host.Advance(3);
        Menu.progressPopup.Below<ScrollView>()!.Position = 0;
    }

    static void ShowWholeShop()
    {
        Menu.OpenScreen(Shop);
        Shop.OnPressedMoreButton();
    }
}
