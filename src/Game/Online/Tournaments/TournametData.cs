namespace Kerbstorm;

/// <summary>The tournament as the online service announces it.</summary>
public sealed class TournametData
{
    /// <summary>Each version of this board is one edition. The name is stored and never shown, so it stays as it is.</summary>
    public string TournamentLeaderboardName = "";
    public bool TournamentOpen;
    public Prizes Prizes = new();
}
