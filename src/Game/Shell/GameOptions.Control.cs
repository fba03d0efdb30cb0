namespace Kerbstorm;

static partial class GameOptions
{
    public static event Action<ControlType>? OnControlChanged;

    public static ControlType CurrentControl
    {
        get => (ControlType)Preferences.Int("Control");
        set { Preferences.Set("Control", (int)value); OnControlChanged?.Invoke(value); }
    }
}
