using Backend;

namespace Kerbstorm;

/// <summary>The players by their trophies.</summary>
public sealed class TrophyScoresView() : ScoresView(Icons.Trophy, Grandstand.Floodlit(Tone.Hex(0x2FB4F0), Tone.RareDeep))
{
    protected override IReadOnlyList<LeaderboardEntry> TopTen => LeaderBoardController.TopTenTrophyLeaderBoardEntries;
    protected override IReadOnlyList<LeaderboardEntry> Nearest => LeaderBoardController.NearestTrophyLeaderBoardEntries;

    public void WarningFailUpdateTenPlayersRibbon() => noInternetConnectionWarningForTopTenPlayers.Active = true;
    public void WarningFailUpdateNearsetPlayersRibbon() => noInternetConnectionWarningForNeaertScorePlayers.Active = true;
}
