namespace Kerbstorm;

/// <summary>What the player has of the catalogue.</summary>
static partial class GameData
{
    /// <summary>New records on every read.</summary>
    public static List<PlayerCarData> AllPlayerCarData => AllAvailableCars.ConvertAll(car => PlayerProfile.GetPlayerCarData(car.m_CarId));
    public static List<PlayerBoosterData> AllPlayerAbilityDatas =>
        AllAbilities.ConvertAll(booster => PlayerProfile.GetPlayerAbilityData(booster.AbilityId));

    /// <summary>The level that the player's trophies are worth just now.</summary>
    public static int StreetLevel => RegimeProfile.GetRegimeTrophyLevel(RegimeProfile.GetRegimeData(StreetRegimeId).regimeTrophy);

    /// <summary>As things stand now: the player's trophies change.</summary>
    public static List<RegimeData> GetAllRegimeDatas => AllRegimes.ConvertAll(regime => RegimeProfile.GetRegimeData(regime.regimeId));

    public static List<LootObject> GetEndGameResultRewards() => [];
    public static LootObject GetTutorialCarLootObject() => new(AllPlayerCarData.Find(car => car.isCollected)?.carId ?? "s_1", 1);
}
