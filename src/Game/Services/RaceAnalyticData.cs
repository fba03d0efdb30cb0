namespace Kerbstorm;

/// <summary>The league run that is going on, for the events at the start and the end of each of its races.</summary>
public static class RaceAnalyticData
{
    static RaceAnalyticData() =>
        Statics.EmptiedBy(() =>
        {
            leagueId = "";
            currentRaceId = "";
            selectedLeague = null;
            raceInfo = null;
            nbQualifyClick = 0;
            currentRaceEndRank = 0;
        });

    /// <summary>Of the run, not of the league: new at every launch from the menu.</summary>
    public static string leagueId { get; set; } = "";
    public static string currentRaceId { get; set; } = "";
    public static LeagueData? selectedLeague { get; set; }
    public static RaceInfo? raceInfo { get; set; }
    /// <summary>How often the player asked for another place on the grid.</summary>
    public static int nbQualifyClick { get; set; }
    /// <summary>From 1.</summary>
    public static int currentRaceEndRank { get; set; }

    public static string raceType => selectedLeague is { isBoss: true } ? "boss" : "league";

    public static string GetBoosterName(string boosterName) => GameData.FindBooster(boosterName)?.AbilityName ?? "";

    /// <summary>From 1, among the leagues of its kind.</summary>
    public static string GetLeagueNumber(LeagueData? leagueData) =>
        leagueData == null ? "0" : $"{(leagueData.isBoss ? GameData.GetLeagues().BossLeagues : GameData.GetLeagues().NormalLeagues).IndexOf(leagueData) + 1}";

    public static void SendRaceStartData() => Send("LeagueStart", Run.completedRaceCount, ("start_position", Run.playerRace?.pollPosition ?? 0));
    public static void SendRaceEndData() => Send("LeagueEnd", Run.completedRaceCount - 1, ("race_end_rank", currentRaceEndRank));

    static RaceInfo Run => RaceSettings.selectedLootInfo ?? new();

    /// <summary>What is missing is reported as empty: a report never stops a race.</summary>
    static void Send(string name, int raceIndex, (string, object) place)
    {
        string Booster(int slot) => Run.playerRace?.AbilityDatas.ElementAtOrDefault(slot) is { } booster ? GetBoosterName(booster.boosterID) : "";
        FirebaseAnalyticController.SendLogEvent(name,
            ("league_id", leagueId), ("race_id", currentRaceId), ("race_number", raceIndex + 1), place,
            ("booster_selected_1", Booster(0)), ("booster_selected_2", Booster(1)), ("booster_selected_3", Booster(2)),
            ("league_number", GetLeagueNumber(selectedLeague)), ("league_name", selectedLeague?.LeagueName ?? ""),
            ("league_entry_fee", selectedLeague?.leagueFee ?? 0),
            ("nb_qualify_click", nbQualifyClick), ("race_type", raceType), ("tour_number", Run.tracks.ElementAtOrDefault(raceIndex)?.value ?? 0));
    }
}
