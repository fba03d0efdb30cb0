namespace Kerbstorm;

/// <summary>A tab for a board within the team, of which there is none.</summary>
public sealed class TeamLeaderboardView : TeamWindow
{
    public TeamLeaderboardView() => Add(new EmptyList(Showpieces.Cups[0], "Interface", "Teams_NoBoard"));
}
