namespace Kerbstorm;

public sealed class LeaderboardScreen : BaseScreen;
