namespace Kerbstorm;

public sealed class TournamentScreen : BaseScreen;
