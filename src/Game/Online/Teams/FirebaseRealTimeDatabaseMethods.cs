using Backend;
using static Kerbstorm.TeamParams;

namespace Kerbstorm;

/// <summary>Reads the team tree of the online service and listens to it. Only the service writes there.</summary>
public sealed class FirebaseRealTimeDatabaseMethods : KeptService<FirebaseRealTimeDatabaseMethods>
{
    const int MostTeams = 50;
    const float SecondsBeforeTeam = 2.5f;

    /// <summary>None until the services of the platform are ready.</summary>
    static Client? firebaseDatabaseReference;

    static FirebaseRealTimeDatabaseMethods() => Statics.EmptiedBy(() =>
    {
        RemoveListeners();
        firebaseDatabaseReference = null;
    });

    public static bool IsFirebaseAvailable() => FirebaseController.DependencyStatus == FirebaseController.Available;

    public static void InitFirebase() => Instance.Run(WaitInit());

    static IEnumerator<Wait> WaitInit()
    {
        while (!IsFirebaseAvailable())
            yield return Wait.Frame;
        firebaseDatabaseReference = PlayFabLoginController.Connection;
    }

    /// <summary>The teams of the player's country.</summary>
    /// <param name="succesfull">Called once for each team, with the ranking so far.</param>
    public static void RefreshLocalTrophyLeaderboard(Action<List<FBGLeaderboardEntry>>? succesfull, Action? failed) =>
        ReadRanking(TeamFlag, PlayFabLoginController.PlayerLocation, succesfull, failed);

    /// <param name="succesfull">Called once for each team, with the ranking so far.</param>
    public static void RefreshTeamTrophyLeaderboard(Action<List<FBGLeaderboardEntry>>? succesfull, Action? failed) =>
        ReadRanking(TeamScore, null, succesfull, failed);

    static void ReadRanking(string orderBy, string? equalTo, Action<List<FBGLeaderboardEntry>>? found, Action? failed)
    {
        if (firebaseDatabaseReference == null)
        {
            Answers.Post(() => failed?.Invoke());
            return;
        }
        firebaseDatabaseReference.QueryTree(TeamParams.Teams, orderBy, equalTo, MostTeams, nodes =>
        {
            List<FBGLeaderboardEntry> ranking = [];
            foreach (var node in Enumerable.Reverse(nodes))
            {
                if (FBGLeaderboardEntry.Read(node) is { } team)
                    ranking = [.. ranking.Append(team).OrderByDescending(entry => entry.teamScore)];
                found?.Invoke(ranking);
            }
        }, error =>
        {
            failed?.Invoke();
            PlayFabLoginController.LogError(error);
        });
    }

    public static void GetTeam(string teamId, Action<FBGLeaderboardEntry>? Successfull, Action? failed) => Instance.After(SecondsBeforeTeam, () =>
    {
        if (firebaseDatabaseReference == null)
        {
            failed?.Invoke();
            return;
        }
        firebaseDatabaseReference.ReadTree($"{TeamParams.Teams}/{teamId}", node =>
        {
            var tournament = node[TeamTournament];
            if (FBGLeaderboardEntry.Read(node) is not { } team || tournament[TeamTournamentId].Text is not { } id
                || tournament[TeamTournamentScore].Text is not { } score)
            {
                failed?.Invoke();
                return;
            }
            team.teamTournamentId = id;
            team.teamTournamentScore = int.TryParse(score, out int points) ? points : 0;
            Successfull?.Invoke(team);
        }, _ => failed?.Invoke());
    });

    public static void OnMemberAddedListener(string teamId) =>
        Listen(teamId, TeamMates, PlayfabTeamController.EvaluateAddedPlayer, TreeEvent.ChildAdded);
    public static void OnMemberRemoveListener(string teamId) =>
        Listen(teamId, TeamMates, PlayfabTeamController.EvaluateRemovedPlayer, TreeEvent.ChildRemoved);
    public static void OnMemberCountChangedListener(string teamId) => Listen(teamId, MemberCountInTeam, PlayfabTeamController.EvaluteTeamMemberCount);
    public static void OnFlagChangedListener(string teamId) => Listen(teamId, TeamFlag, PlayfabTeamController.EvaluateFlagChanged);
    public static void OnDescriptionChangedListener(string teamId) => Listen(teamId, TeamDescription, PlayfabTeamController.EvaluateDescriptionChanged);

    public static void OnPlayerTrophyChanged(string teamId, string uniqePlayfabId) =>
        Listen(teamId, OfMember(uniqePlayfabId, TeamMateTrophy), PlayfabTeamController.EvaluateTeamScoreChanged);

    public static void OnPlayerNickNameChanged(string teamId, string uniqePlayfabId) =>
        Listen(teamId, OfMember(uniqePlayfabId, "TeamMateName"), PlayfabTeamController.EvaluateNickNameChanged);

    public static void OnPlayerFlagChanged(string teamId, string uniqePlayfabId) =>
        Listen(teamId, OfMember(uniqePlayfabId, "TeamMateFlag"), PlayfabTeamController.EvaluatePlayerFlagChanged);

    /// <summary>What happens in a former team must not be written into the record of the next.</summary>
    public static void RemoveListeners() => firebaseDatabaseReference?.StopListening(TeamParams.Teams);

    static string OfMember(string member, string key) => $"{TeamMates}/{member}/TeamMate/{key}";

    static void Listen(string teamId, string path, Action<Node> handler, TreeEvent on = TreeEvent.Value) =>
        firebaseDatabaseReference?.Listen($"{TeamParams.Teams}/{teamId}/{path}", on, handler);
}
