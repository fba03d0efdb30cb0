namespace Kerbstorm;

/// <summary>Promises cards of a booster for a break.</summary>
public sealed class BoosterCollectionRewards : FreeCardsPopup
{
    public const string Path = "Popups/MenuScenePopups/BoosterCollectionRewards";

    public readonly LootBoosterView lootBoosterView;

    public BoosterCollectionRewards() : this(new LootBoosterView { Zoom = 1.2f }) { }

    BoosterCollectionRewards(LootBoosterView card) : base(card, TonePair.Boosters) => lootBoosterView = card;

    public void SetLootCardView(PlayerBoosterData booster, int extraAmount)
    {
        lootBoosterView.SetFast(new(booster.boosterID, 0), 0);
        Promise(extraAmount);
        guarantedText.Text = Line("FreeCards_OfBooster", extraAmount, GameData.FindBooster(booster.boosterID)!.Title);
    }

    protected override void OnShown() => lootBoosterView.PopUp(seconds: .3f);
}
