namespace Kerbstorm;

static partial class GameOptions
{
    public static event Action<ControlType>? OnControlChanged;

    public static ControlType CurrentControl
    {
        get => (ControlType)Preferences.Int(C.ControlPrefName);
        set
        {
            Preferences.Set(C.ControlPrefName, (int)value);
            OnControlChanged?.Invoke(value);
        }
    }
}
