namespace Kerbstorm;

/// <summary>Odds of each car rarity by regime and player level: in chests, and for opponents.</summary>
public class CarPosibilities : Asset
{
    public List<GapGrup> gapsList = [];
    public int streetStartLevel;
    public int rallyStartLevel;
    public int monsterStartLevel;
    public int formulaStartLevel;

    public Dictionary<CarRarity, int> GetLootsPosibilitiesDictionary(int playerLevel, RegimeSettings regime)
    {
        if (GroupOf(regime)?.lootPosibilityGap is not { Count: > 0 } bands)
            return [];
        return OddsOf(playerLevel < bands[0].minLevel ? new() : BandOf(bands, playerLevel));
    }

    public Dictionary<CarRarity, int> GetOpponentPosibilitiesDictionary(int playerLevel, RegimeSettings regime) =>
        GroupOf(regime)?.opponentPosibilityGap is { Count: > 0 } bands ? OddsOf(BandOf(bands, playerLevel)) : [];

    GapGrup? GroupOf(RegimeSettings regime) => gapsList.Find(group => group.regimeName == regime.regimeName);

    static PosibilityGap BandOf(List<PosibilityGap> bands, int level) => bands.Find(band => band.maxLevel >= level) ?? bands[^1];

    static Dictionary<CarRarity, int> OddsOf(PosibilityGap band) => new()
    {
        [CarRarity.Common] = band.common,
        [CarRarity.Rare] = band.rare,
        [CarRarity.Epic] = band.epic,
        [CarRarity.Legend] = band.legend,
    };
}
