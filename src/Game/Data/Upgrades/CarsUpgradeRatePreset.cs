namespace Kerbstorm;

/// <summary>Cards a car needs for each level, by rarity.</summary>
public class CarsUpgradeRatePreset : Asset
{
    public List<CUR> carUpgradeRates = [];
    public int MaximumCarLevel = 12;

    public int GetMaximumCollectableCount(CarRarity rarity) => RowsOf(rarity).Sum(row => row.cardAmount);
    public bool IsMaximumCollectedBoosterCard(int cards, CarRarity rarity) => cards >= GetMaximumCollectableCount(rarity);

    public int GetCurrentLevelOfCar(int cards, CarRarity rarity)
    {
        int total = 0;
        return (RowsOf(rarity).Find(row => (total += row.cardAmount) > cards) ?? RowsOf(rarity)[^1]).level;
    }

    public int GetMaximumLevelOfRarity(CarRarity rarity) => RowsOf(rarity).Max(row => row.level);

    /// <summary>Cards needed from level 1 past that many levels.</summary>
    public int NeededCollectCarAtThisLevelReach(int level, CarRarity rarity) => RowsOf(rarity).Take(level).Sum(row => row.cardAmount);

    /// <summary>Cards needed at this level for the next one.</summary>
    public int GetLevelCollectableAmount(int carLevel, CarRarity rarity) =>
        (RowsOf(rarity).Find(row => row.level == carLevel) ?? carUpgradeRates[^1].curs[^1]).cardAmount;

    /// <summary>What is added to a car's level where it is shown: rare cars start higher, and all end at the same level.</summary>
    public int GetExtraLevelOfCar(CarRarity rarity) => MaximumCarLevel - GetMaximumLevelOfRarity(rarity);

    /// <summary>Always full: a car's progress is asked of the player's record.</summary>
    public float GetLevelSliderValueOfCar(int cards, CarRarity rarity) => 1;

    List<CU> RowsOf(CarRarity rarity) =>
        carUpgradeRates.Find(table => table.carRarity == rarity)?.curs ?? throw new InvalidOperationException($"{Name} has no table for {rarity} cars.");
}
