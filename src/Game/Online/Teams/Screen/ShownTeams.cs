namespace Kerbstorm;

/// <summary>How lists and headers show a team.</summary>
static class ShownTeams
{
    public static Picture Flag(this FBGLeaderboardEntry team) => GameData.GetFlagSprite(team.teamFlag)!;

    /// <summary>"12/50".</summary>
    public static string Places(this FBGLeaderboardEntry team) =>
        Texts.Fill(MenuWords.Word("Teams_MemberCount"), team.memberCountInTeam, GameData.MAX_MEMBER_COUNT_AT_TEAM);

    public static BoardLine Line(this FBGLeaderboardEntry team, int rank) =>
        new(rank, team.Flag(), team.teamName, team.Places(), team.teamScore) { Sign = MenuIcons.Team };
}
