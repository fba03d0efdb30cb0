namespace Kerbstorm;

public sealed class RaceTypeSelectionScreen : BaseScreen;
