namespace Kerbstorm;

/// <summary>A tab for tournaments between teams, of which there are none.</summary>
public sealed class CurrentTeamTournaments : TeamWindow
{
    public CurrentTeamTournaments() => Add(new EmptyList(Showpieces.Bell, "Interface", "Teams_NoTournament"));
}
