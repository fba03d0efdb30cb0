namespace Kerbstorm;

/// <summary>How often each booster drops at a level.</summary>
public class BoosterDropRatePreset : Asset
{
    public int maximumLevelNumberForDrop;
    public List<BoosterDropRateData> boosterDropRates = [];

    public Dictionary<PlayerBoosterData, int> GetDropRatesOfAbilities(int playerLevel, List<PlayerBoosterData> boosters)
    {
        if (boosterDropRates.Find(row => row.level == playerLevel) is not { } level)
            return boosters.ToDictionary(booster => booster, _ => 0);
        var rates = new Dictionary<PlayerBoosterData, int>();
        foreach (var booster in boosters)
            if (level.abilities.Find(rate => rate.AbilityPreset?.AbilityId == booster.boosterID) is { } rate)
                rates[booster] = rate.dropRate;
        return rates;
    }

    /// <summary>For a new table: a row for each level, all rates 0.</summary>
    public void InitiliazeDropRate() => boosterDropRates = [.. Enumerable.Range(1, maximumLevelNumberForDrop).Select(level =>
        new BoosterDropRateData { level = level, abilities = GameData.AllAbilities.ConvertAll(booster => new BDR { AbilityPreset = booster }) })];
}
