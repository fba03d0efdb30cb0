using Backend;

namespace Tools;

/// <summary>What has changed in the store since the last look.</summary>
partial class Doings
{
    const float LongestReadingOfTeam = 3; // seconds in which the game has forgotten a team that is still there

    readonly Dictionary<string, int> amounts = [];
    readonly HashSet<EventRecord.Entry> paidPrizes = [];
    List<string> waitingChests = [];
    string? team;
    double teamSeenAt;

    public void ReadStore(World world)
    {
        Count(Editions, world.EditionsEnded - EditionsEnded);
        if (!GameController.InMainMenuScene)
        {
            // The start may exchange the whole store, and that is nobody's doing.
            amounts.Clear();
            waitingChests.Clear();
            teamSeenAt = Time.RealNow;
            return;
        }
        CountRise(RoadGifts, RegimeTrophyPreset.GetClaimedPrizes().Count);
        CountRise(Missions, MissionProfile.GetAllCurrentMissions().Count(mission => mission.missionClaimed));
        CountRise(CalendarDays, Preferences.Keys.Count(key => key.EndsWith(DailyRewardConstants.DailyRewardGived) && Preferences.Flag(key)));
        CountRise(Spins, LuckyWheelProfile.IsSpinOwed ? 0 : 1);
        ReadUpgrades();
        ReadChests();
        ReadTeam();
        Count(Prizes, EventRecord.Entries.Count(entry => IsPrize(entry) && paidPrizes.Add(entry)));
        AppPurchaseController.OnPurchaseSuccesfull -= CountPack; // a restart forgets who listens
        AppPurchaseController.OnPurchaseSuccesfull += CountPack;
    }

    void CountRise(string what, int amount)
    {
        Count(what, amount - amounts.GetValueOrDefault(what, amount));
        amounts[what] = amount;
    }

    void CountPack(string packId) => Count(Packs);

    /// <summary>Every prize holds coins.</summary>
    static bool IsPrize(EventRecord.Entry entry) => entry["context"] is "tournamentPrize" && entry["resource_name"] is "coin";

    /// <summary>Only where cards are upgraded: a car from a pack brings levels too.</summary>
    void ReadUpgrades()
    {
        if (Scenes.Find<ShowRoomScreen>() == null && Scenes.Find<GarageBoosterPopup>() == null)
        {
            amounts.Remove(Upgrades);
            return;
        }
        int cars = GameData.AllPlayerCarData.Sum(car => Math.Max(1, car.carLevel));
        int boosters = GameData.AllPlayerAbilityDatas.Sum(booster => Math.Max(1, booster.boosterLevel));
        CountRise(Upgrades, cars + boosters);
    }

    /// <summary>A chest leaves the queue when it pays.</summary>
    void ReadChests()
    {
        var waiting = LootProfile.GetAllLoots().ConvertAll(chest => chest.lootId);
        Count(Chests, waitingChests.Except(waiting).Count());
        waitingChests = waiting;
    }

    void ReadTeam()
    {
        var membership = PlayfabTeamController.TeamOfPlayer;
        if (membership != null)
            teamSeenAt = Time.RealNow;
        else if (Time.RealNow - teamSeenAt < LongestReadingOfTeam)
            return;
        if (membership?.Group.Id == team)
            return;
        if (team != null)
            Count(Left);
        team = membership?.Group.Id;
        if (membership != null)
            Count(membership.Roles.Contains(PlayfabTeamController.AdminRoleId) ? Founded : Joined);
    }
}
