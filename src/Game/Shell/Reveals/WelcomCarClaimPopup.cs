namespace Kerbstorm;

/// <summary>For a player whom the welcome chest has passed by: its car, in its second skin.</summary>
public sealed class WelcomCarClaimPopup : Popup
{
    public const string Path = "Popups/NotifyPopups/WelcomeCarClaimPopup";
    const string CarId = LootProfile.WelcomeChestCarId;

    static CarSkin Skin => GameData.GetCar(CarId).carSkins[1];

    public void Claim()
    {
        var car = PlayerProfile.GetPlayerCarData(CarId);
        if (!car.openedSkinIds.Contains(Skin.skinId))
            car.openedSkinIds.Add(Skin.skinId);
        car.currentSkinId = Skin.skinId;
        Handout.Cards(car, 1);
        PlayerProfile.WelcomeChestGived = true;
        Close();
        VisualRewardsManager.Instance.ShowReward(visualRewardType.Car, 1, Skin.skinSprite);
    }

    protected override void OnCreated()
    {
        var car = ShownCars.Of(GameData.GetCar(CarId)) with { Picture = Skin.skinSprite! };
        var stage = Add(new WelcomeCarReveal(car));
        stage.Done.ActsOnce = true;
        stage.Done.Pressed = Claim;
    }
}
