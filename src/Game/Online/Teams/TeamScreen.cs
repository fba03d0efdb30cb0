namespace Kerbstorm;

public sealed class TeamScreen : BaseScreen;
