namespace Kerbstorm;

/// <summary>How often cars of each rarity drop at a level.</summary>
public class CarDropRatePreset : Asset
{
    public int maximumLevelOfCarDropRates;
    public List<CarDropRates> allCarDropRates = [];

    public Dictionary<CarRarity, int> GetDropRateOfRarityValues(int playerLevel) =>
        (allCarDropRates.Find(row => row.level == playerLevel) ?? allCarDropRates[^1]).carDropRates.ToDictionary(rate => rate.CarRarity, rate => rate.dropRate);
}
