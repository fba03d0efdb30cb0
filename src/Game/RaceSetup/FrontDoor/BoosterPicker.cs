namespace Kerbstorm;

/// <summary>All boosters, of which the player picks one for a slot.</summary>
public sealed class BoosterPicker : Element
{
    public BoosterPicker(int slot, List<BoosterPreset> taken, Action<BoosterPreset> picked) => Children =
    [
        new Veil { Pressed = Destroy },
        new Panel(string.Format(TestRace.Text("Boosters_Pick"), slot + 1)) { Size = new(680, 640), Closed = Destroy, Children =
        [
            new Grid { Left = 16, Right = 16, Top = 66, RowHeight = 174, Gap = Space.Gap, Children =
            [
                .. GameData.AllAbilities.OrderBy(booster => booster.collectableLevel).Select(booster => new BoosterTile(booster, taken.IndexOf(booster))
                {
                    Surface = booster == taken[slot] ? Surface.Of(Tone.RareDeep) : Surface.Row,
                    Pressed = () =>
                    {
                        Destroy();
                        picked(booster);
                    },
                }),
            ]},
        ]},
    ];
}
