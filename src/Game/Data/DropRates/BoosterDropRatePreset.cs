namespace Kerbstorm;

/// <summary>How often each booster drops at a level.</summary>
public class BoosterDropRatePreset : Asset
{
    public int maximumLevelNumberForDrop;
    public List<BoosterDropRateData> boosterDropRates = [];

    public Dictionary<PlayerBoosterData, int> GetDropRatesOfAbilities(int playerLevel, List<PlayerBoosterData> boosters)
    {
        if (boosterDropRates.Find(row => row.level == playerLevel) is not { } level) return boosters.ToDictionary(booster => booster, _ => 0);
        var rates = new Dictionary<PlayerBoosterData, int>();
        foreach (var booster in boosters)
            if (level.abilities.Find(rate => rate.AbilityPreset?.AbilityId == booster.boosterID) is { } rate) rates[booster] = rate.dropRate;
        return rates;
    }
}
