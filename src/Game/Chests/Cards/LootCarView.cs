namespace Kerbstorm;

/// <summary>The cards of one car.</summary>
public sealed class LootCarView : LootCollectionView
{
    const float BarDelay = 1.2f;

    /// <summary>Shows how it stood before the cards, and then moves the bar.</summary>
    /// <param name="completed">The cards are in the stored record already.</param>
    public void SetLootCarViewCoroutine(LootObject card, bool completed)
    {
        var record = Fill(card, completed ? card.collectAmount : 0);
        Front.Show(StandingOf(record));
        record.carCollectedAmount += card.collectAmount;
        MoveOnTo(StandingOf(record), BarDelay);
    }

    /// <summary>Shows how it will stand with the cards.</summary>
    /// <param name="extra">Further cards that count for the bar.</param>
    public void SetFastCarView(LootObject card, int extra)
    {
        var record = Fill(card, 0);
        record.carCollectedAmount += card.collectAmount + extra;
        Front.Show(StandingOf(record));
    }

    /// <summary>Only sets it pulsing.</summary>
    public void SetFast(LootObject card) => StartYoyoAnimation();

    /// <summary>On its face and on its back.</summary>
    public void SetCarRarity(string carId)
    {
        var rarity = (Rarity)GameData.GetCar(carId).carRarity;
        back.Rarity = rarity;
        Front.Show(Front.Prize with { Rarity = rarity });
    }

    /// <returns>A copy of the record as it was before the cards.</returns>
    PlayerCarData Fill(LootObject card, int booked)
    {
        string carId = card.collectableId;
        var preset = GameData.GetCar(carId);
        var record = PlayerProfile.GetPlayerCarData(carId);
        var rarity = (Rarity)preset.carRarity;
        record.carCollectedAmount -= booked;
        Front.Show(ShownPrize.Cards(rarity, card.collectAmount, MenuCar.Picture(record)) with
        {
            Name = preset.m_carName.ToUpperInvariant(),
        });
        SetCarRarity(carId);
        newText.Active = record.carCollectedAmount == 0;
        return record;
    }

    static CardStanding StandingOf(PlayerCarData car) => new(
        car.CarLevelView,
        car.CollectedAmountAtThisLevel,
        car.NeededCurrentLevelPassAmountOfCard,
        car.IsReadyToUpgrade);
}
