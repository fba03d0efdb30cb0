using Backend;

namespace Kerbstorm;

/// <summary>How the player has moved in a tournament.</summary>
public sealed record TournamentRankMessageData(
    LeaderboardEntry oldPlayerLeaderboardEntry, LeaderboardEntry newPlayerLeaderboardEntry, List<LeaderboardEntry> allPlayerLeadearBoardEntry);
