using Backend;

namespace Kerbstorm;

/// <summary>Arranges the online world around the made-up player, through the same calls that other devices would make.</summary>
public static class StagedWorld
{
    static string TeamId => PlayfabTeamController.TeamOfPlayer!.Group.Id;

    /// <summary>Another player, signed in on another device.</summary>
    public static Client Driver(string name, int trophies, string flag = "de")
    {
        var device = new Client(Session.current!.World) { Country = flag };
        device.Login(name, create: true, _ => { }, Fail);
        device.UpdateDisplayName(new string('0', GameData.NamePrefixLength) + name, null, Fail);
        device.PostStatistics([new(LeaderBoardController.TrophyLeaderboardName, trophies)], null, Fail);
        device.Pump();
        return device;
    }

    public static void FoundTeam(string name, string description)
    {
        PlayfabTeamController.CreateTeamAtPlayfab(name, "gb", "gb", description, _ => PlayfabTeamController.InitPlayerTeam(reset: false), Fail);
        PlayUntil(() => PlayfabTeamController.FbgTeam != null);
    }

    /// <summary>One of the computer's teams, whose admin takes a while to accept.</summary>
    public static void JoinTeam(int index)
    {
        var team = PlayfabTeamController.TeamLeaderboardEntries[index];
        PlayfabTeamController.SendJoinRequestToTeam(new() { Id = team.teamId, Type = PlayfabTeamController.GroupEntityType }, null, null);
        PlayUntil(() => PlayfabTeamController.FbgTeam != null);
    }

    /// <summary>To the player's team, whose admin has read the applications afterwards.</summary>
    public static void Apply(params Client[] drivers)
    {
        var team = PlayfabTeamController.TeamOfPlayer!.Group;
        foreach (var driver in drivers)
        {
            driver.ApplyToGroup(team, null, Fail);
            driver.Pump();
        }
        bool isRead = false;
        PlayfabTeamController.ListSendingJoinRequestPlayerToTeam(team, () => isRead = true, null);
        PlayUntil(() => isRead);
    }

    public static void AcceptAll(int butLast = 0)
    {
        var applicants = PlayfabTeamController.AllPlayerToApplicationToGroup;
        int accepted = applicants.Count - butLast, members = PlayfabTeamController.TeamMates.Count + accepted;
        foreach (var applicant in applicants.Take(accepted))
            PlayfabTeamController.AcceptGroupApplication(applicant, TeamId, null, null);
        applicants.RemoveRange(0, accepted);
        PlayUntil(() => PlayfabTeamController.TeamMates.Count == members);
    }

    public static void ScoreInTournament(int points)
    {
        PlayfabTournamentsController.SendScoreToTournament(points);
        PlayUntil(() => PlayfabTournamentsController.TournamentRankOfPlayer?.Value >= points);
    }

    /// <summary>Moves the clock past the end of the edition, and waits until the game has found it finished.</summary>
    public static void EndEdition()
    {
        Clock.Start(PlayfabTournamentsController.FinishedTime.ToLocalTime().AddMinutes(1));
        bool isRead = false;
        void Note() => isRead = !PlayfabTournamentsController.TournamentNew;
        PlayfabTournamentsController.TournamentUpdated += Note;
        PlayUntil(() => isRead);
        PlayfabTournamentsController.TournamentUpdated -= Note;
    }

    /// <summary>Two hours into an edition that lies ahead. Before the player signs in.</summary>
    public static void BeginEdition() => Clock.Start(Clock.UtcNow.Date.AddDays(1).AddHours(2).ToLocalTime());

    public static void ReadBoards()
    {
        var before = LeaderBoardController.NearestCoinLeaderBoardEntris;
        LeaderBoardController.InitLeaderboards();
        PlayUntil(() => LeaderBoardController.NearestCoinLeaderBoardEntris != before);
    }

    static void Fail(CallError error) => throw new InvalidOperationException($"The service refused: {error}");

    static void PlayUntil(Func<bool> happened)
    {
        for (double latest = Time.RealNow + 120; !happened(); Host.Frame(.25f))
            if (Time.RealNow > latest)
                throw new InvalidOperationException("The online world does not answer.");
    }
}
