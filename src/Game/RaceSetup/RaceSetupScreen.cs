namespace Kerbstorm;

public sealed class RaceSetupScreen : BaseScreen
{
    public static bool goShowRom { get; set; }
}
