namespace Kerbstorm;

/// <summary>How often cars of each rarity drop at a level.</summary>
public class CarDropRatePreset : Asset
{
    public int maximumLevelOfCarDropRates;
    public List<CarDropRates> allCarDropRates = [];

    public Dictionary<CarRarity, int> GetDropRateOfRarityValues(int playerLevel) =>
        (allCarDropRates.Find(row => row.level == playerLevel) ?? allCarDropRates[^1]).carDropRates.ToDictionary(rate => rate.CarRarity, rate => rate.dropRate);

    /// <summary>For a new table: a row for each level, all rates 0.</summary>
    public void InitiliazeCarDropRate() => allCarDropRates = [.. Enumerable.Range(1, maximumLevelOfCarDropRates).Select(level =>
        new CarDropRates { level = level, carDropRates = GameData.GetAllCarRarities.ConvertAll(rarity => new CDR { CarRarity = rarity }) })];
}
