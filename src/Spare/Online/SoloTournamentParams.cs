namespace Kerbstorm;

/// <summary>Keys kept free for tournaments in the tree.</summary>
public static class SoloTournamentParams
{
    public const string
        SoloTournament = "SoloTournaments", PlayerId = "PlayerId", Score = "Score", Flag = "Flag", Name = "Name", RaceCount = "RaceCount",
        Wallet = "Wallet", ActivateTournaments = "ActiveSoloTournaments";
}
