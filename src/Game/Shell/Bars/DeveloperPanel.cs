namespace Kerbstorm;

/// <summary>The short cuts of the developers, one button each.</summary>
sealed class DeveloperPanel : Popup
{
    public DeveloperPanel(TopHeader header, RegimeSelect hub) => Add(new Panel("DEVELOPER")
    {
        Size = new(640, 600),
        Closed = Close,
        Children =
        [
            new Column { Top = 76, Gap = 14, Children =
            [
                Pair(Short("Test race", hub.OnPressedTestButton), Short("Everything", header.MakeFullGame)),
                Pair(Short($"+{Numbers.Write(1000)} coins", header.OnPressedCoin), Short("+1 star", header.OnPressedStar)),
                Pair(Short("Trophies up", header.OnPressedLevelUp), Short("Trophies down", header.OnPressedLevelDown)),
                Pair(Short("Star chest", header.GiveStarLoot), Short("3 races", header.RaceCompleted)),
                Pair(
                    Short("Free spin", header.OnPressedDiamondAdd),
                    Short("Wipe profile", header.OnPressedReset, ButtonKind.Negative)),
            ]},
        ],
    });

    static Row Pair(Button left, Button right) => new() { Gap = 16, Children = [left, right] };

    Button Short(string name, Action cut, ButtonKind kind = ButtonKind.Second) => new(name)
    {
        Name = name,
        Size = new(284, 84),
        Kind = kind,
        Pressed = () =>
        {
            CloseAtOnce();
            cut();
        },
    };
}
