namespace Kerbstorm;

/// <summary>Cards a booster needs for each level. The highest level has no row.</summary>
public class BoosterUpgradePreset : Asset
{
    public List<BUR> boosterUpgradeRates = [];

    public int MaximumCollectableCount => boosterUpgradeRates.Sum(row => row.cardAmount);
    public int GetBoosterCardMaximumCollectableCount() => MaximumCollectableCount;
    public bool IsMaximumCollectedBoosterCard(int cards) => cards >= MaximumCollectableCount;

    /// <summary>Cards needed at this level for the next one. The highest level answers like the one before it.</summary>
    public int GetNeededAmountForSkipThisLevel(int boosterLevel)
    {
        int level = Math.Clamp(boosterLevel, 1, GameData.MaximumLevelOfBoosterCard - 1);
        return boosterUpgradeRates.Find(row => row.level == level)?.cardAmount
            ?? throw new InvalidOperationException("Error,No Such level for booster upgrade");
    }

    /// <summary>Cards needed from level 1 past that many levels.</summary>
    public int GetNeededAmountBoosterCardForSkipThisLevel(int level) => boosterUpgradeRates.Take(level).Sum(row => row.cardAmount);

    public int GetLevelOfBoosterCard(int cards)
    {
        if (cards > MaximumCollectableCount)
            throw new InvalidOperationException("Cant Collect this amount of Booster Card");
        int total = 0;
        return (boosterUpgradeRates.Find(row => (total += row.cardAmount) > cards) ?? boosterUpgradeRates[^1]).level;
    }

    /// <summary>How full the bar towards the next level is, 0 to 1.</summary>
    public float LevelSliderAmounts(int cards)
    {
        int level = GetLevelOfBoosterCard(cards);
        float needed = GetNeededAmountForSkipThisLevel(level);
        return needed == 0 ? 1 : (cards - GetNeededAmountBoosterCardForSkipThisLevel(level - 1)) / needed;
    }
}
