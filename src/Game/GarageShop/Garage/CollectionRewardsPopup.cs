namespace Kerbstorm;

/// <summary>Promises cards of a car for a break.</summary>
public sealed class CollectionRewardsPopup : FreeCardsPopup
{
    public const string Path = "Popups/MenuScenePopups/CarCollectionRewards";

    public readonly LootCarView LootCarView;

    public CollectionRewardsPopup() : this(new LootCarView { Zoom = 1.2f }) { }

    CollectionRewardsPopup(LootCarView card) : base(card, TonePair.Plain) => LootCarView = card;

    public static string GetGuarenteText(int extraAmount, SKColor colour) =>
        Line("FreeCards_OfCar", extraAmount, $"{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}{colour.Alpha:X2}");

    public void SetLootCardView(PlayerCarData car, int extraAmount)
    {
        LootCarView.SetFastCarView(new(car.carId, 0), 0);
        Promise(extraAmount);
        guarantedText.Text = GetGuarenteText(extraAmount, GameData.GetCarRarityColor(car.CarRarity).Lit(.3f));
    }

    protected override void OnShown() => LootCarView.PopUp(seconds: .3f);
}
