namespace Tools;

/// <summary>The cards of one car or booster, and what its levels cost.</summary>
sealed class Holding
{
    readonly int[] cardsToLeave, prices; // by level, from 1

    public Holding(CarPreset car)
    {
        Id = car.m_CarId;
        Opens = car.collectableLevel;
        Car = car;
        Cap = GameData.GetMaximumCollectableAmountOfCarCard(car.carRarity);
        var levels = Enumerable.Range(1, GameData.GetMaximumUpgradableLevelOfCar(car.carRarity) - 1);
        cardsToLeave = [.. levels.Select(level => GameData.NeedToCollectThisLevelForCar(level, car.carRarity))];
        prices = [.. levels.Select(level => GameData.GetCarUpgradCoin(level + GameData.GetExtraLevelOfCar(car.carRarity)))];
    }

    public Holding(BoosterPreset booster)
    {
        Id = booster.AbilityId;
        Opens = booster.collectableLevel;
        Cap = GameData.GetBoosterMaximumCollectableCount();
        var levels = Enumerable.Range(1, GameData.MaximumLevelOfBoosterCard - 1);
        cardsToLeave = [.. levels.Select(GameData.GetNeededBoosterCardAmountForGetThisLevel)];
        prices = [.. levels.Select(GameData.GetBoosterUpgradeCoin)];
    }

    public string Id { get; }
    /// <summary>None for a booster.</summary>
    public CarPreset? Car { get; }
    public int Opens { get; }
    public int Cap { get; }
    public int Cards { get; set; }
    public int Level { get; set; } = 1;

    public bool IsOwned => Cards > 0;
    public bool IsReady => IsOwned && Level <= cardsToLeave.Length && Cards >= cardsToLeave[Level - 1];
    public int Price => prices[Level - 1];
    public int Torque => GameData.GetLevelTorque(Car!.GetPower, Level);

    /// <summary>The others must first be won, bought or given.</summary>
    public bool CanDrop => IsOwned || Car is { bossCar: false, isPlayerBossCar: false } && Id != LootProfile.WelcomeChestCarId;
}
