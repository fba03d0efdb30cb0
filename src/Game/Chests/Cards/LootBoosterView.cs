namespace Kerbstorm;

/// <summary>The cards of one booster.</summary>
public sealed class LootBoosterView : LootCollectionView
{
    const float BarDelay = .8f;

    public Button adButton => watchAddButton;

    /// <summary>Shows how it stood before the cards, and then moves the bar.</summary>
    /// <param name="sum">The cards are in the stored record already.</param>
    public void SetLootBoosterView(LootObject card, bool sum)
    {
        var record = Fill(card, sum ? card.collectAmount : 0);
        Front.Show(StandingOf(record));
        record.abilityCollected += card.collectAmount;
        MoveOnTo(StandingOf(record), BarDelay);
    }

    /// <summary>Shows how it will stand with the cards.</summary>
    /// <param name="extra">Further cards that count for the bar.</param>
    public void SetFast(LootObject card, int extra)
    {
        var record = Fill(card, 0);
        record.abilityCollected += card.collectAmount + extra;
        Front.Show(StandingOf(record));
        isCompleted = true;
    }

    /// <returns>A copy of the record as it was before the cards.</returns>
    PlayerBoosterData Fill(LootObject card, int booked)
    {
        var preset = GameData.FindBooster(card.collectableId)!;
        var record = preset.GetAbilitySaveData();
        record.abilityCollected -= booked;
        Front.Show(ShownPrize.Booster(preset.abilitySprite!, card.collectAmount) with { Name = preset.Title });
        newText.Active = record.abilityCollected == 0;
        return record;
    }

    static CardStanding StandingOf(PlayerBoosterData booster) => new(
        booster.boosterLevel,
        booster.CollectedAmountOfCardAtThisLevel,
        booster.NeededAmountCollectedThisLevel,
        booster.IsReadyToUpgrade);
}
