namespace Kerbstorm;

public sealed class RaceSetupScreen : BaseScreen;
