using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>The demo options: of each pair of buttons, the one that would change something can be pressed.</summary>
public sealed class Option : Column
{
    public Option()
    {
        Gap = Space.Gap;
        Padding = Space.Edge;
        Children =
        [
            new SettingLine(Icons.Sound, Word("Settings_Effects"), Pair()),
            new SettingLine(Icons.Music, Word("Settings_Music"), Pair()),
        ];
    }

    static Row Pair()
    {
        var on = new Button(MainMenuUI.Table, "On") { Size = new(140, 68), Interactable = false };
        var off = new Button(MainMenuUI.Table, "Off") { Size = new(140, 68) };
        on.Pressed = Toggle;
        off.Pressed = Toggle;
        return new() { Width = 292, Gap = Space.Gap, Children = [on, off] };

        void Toggle() => (on.Interactable, off.Interactable) = (off.Interactable, on.Interactable);
    }
}
