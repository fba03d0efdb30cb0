namespace Kerbstorm;

/// <summary>The next level, and the cards that lead there.</summary>
public sealed partial class ShowRoomScreen
{
    const float Growth = .1f;

    /// <summary>Cards for a break would bring its next level nearer.</summary>
    public static bool IsWatchCardAd(PlayerCarData car) =>
        FreeCards.Of(car) > 0 && car is { IsReadyToUpgrade: false, isMaximumLevelReached: false };

    public void OnPressedLevelUpButton()
    {
        var car = Record;
        PlayerProfile.SetCarAsUpdated(car.carId);
        if (car.isMaximumLevelReached)
            return;
        int missing = car.NeededCurrentLevelPassAmountOfCard - car.CollectedAmountAtThisLevel;
        int price = GameData.GetCarUpgradCoin(car.CarLevelView);
        if (missing > 0)
            InSufficentWarning(Numbers.Write(missing));
        else if (price > PlayerProfile.Coin)
            Shortfall.OfCoins("Upgrade", "ShowRoomScreen");
        else
            Upgrade(car, price);
    }

    public void InSufficentWarning(string countValue) =>
        SetWarningText(Texts.Fill(MenuWords.Word("Car_CardsMissing"), countValue));

    public void CardClaimPopup()
    {
        var car = Record;
        int amount = FreeCards.Of(car);
        if (amount == 0)
            return;
        var claim = MenuController.TemplateAt(CollectionRewardsPopup.Path).Make<CollectionRewardsPopup>(Menu.lootSelectionMode);
        claim.SetLootCardView(car, amount);
        claim.OnPressesClaim = HandlePressedClaimCardButton;
        MenuController.ShowInFront(claim);
    }

    public void HandlePressedClaimCardButton()
    {
        string carId = currentId;
        FreeCards.TakeBreak("Free Car Card", FreeCards.Of(Record), () => GrantCards(carId));
    }

    void Upgrade(PlayerCarData car, int price)
    {
        car.carLevel++;
        car.levelConfigMultiplier += car.levelConfigMultiplier * Growth;
        Save(car);
        Handout.Coins(-price, "carUpgrade");
        FirebaseAnalyticController.SendLogEvent("Upgrade", ("upgrade_type", "car"), ("card_level", car.carLevel));
        AnalyticController.SpentCoinForUpgradeCarCard(price, car.carLevel, car.carName);
        Menu.UpdateGarageButtonMessage();
        stage.SetUpgradeParticleColor();
        face.Desk.Celebrate();
        Cue.Play("upgrade");
    }

    void GrantCards(string carId)
    {
        var car = PlayerProfile.GetPlayerCarData(carId);
        Handout.Cards(car, FreeCards.Of(car));
        ShowChange(car);
        face.Desk.CelebrateCards();
    }
}
