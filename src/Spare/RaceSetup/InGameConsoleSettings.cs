namespace Kerbstorm;

/// <summary>Its object is there only in builds that have the console switched on.</summary>
public class InGameConsoleSettings : Component
{
    public InGameConsoleActive? inGameConsole;

    protected override void OnCreated()
    {
        if (inGameConsole != null)
            Object.Active = inGameConsole.active;
    }
}
