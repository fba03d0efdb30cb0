using Backend;

namespace Kerbstorm;

/// <summary>The coin board without any player, for trying it out.</summary>
public sealed class TestCoinScoresView : CoinScoresView
{
    protected override IReadOnlyList<LeaderboardEntry> TopTen => [];
    protected override IReadOnlyList<LeaderboardEntry> Nearest => [];
}
