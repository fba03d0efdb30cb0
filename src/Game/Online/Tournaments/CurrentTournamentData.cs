namespace Kerbstorm;

/// <summary>The edition that the player has joined.</summary>
public sealed record CurrentTournamentData(int tournamentLeaderboarVersion);
