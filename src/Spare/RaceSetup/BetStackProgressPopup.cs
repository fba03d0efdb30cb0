using static Kerbstorm.MenuWords;

namespace Kerbstorm;

/// <summary>The stakes for every amount of coins, with the player's own row marked.</summary>
public sealed class BetStackProgressPopup : Popup
{
    public readonly List<BetStackProgressTab> betStackProgressTabs = [];

    readonly ScrollView scrollParent = new()
    {
        Left = 24,
        Right = 24,
        Top = 108,
        Bottom = 32,
        Content = new Column { Gap = 6 },
    };

    public BetStackProgressPopup()
    {
        Stays = true;
        Add(new Panel(Word("Stake_Title"))
        {
            Size = new(660, 840),
            Closed = Close,
            Children =
            [
                new Label("Interface", "Stake_Coins") { Left = 42, Top = 66, Style = Style.Strong, Colour = Tone.TextSoft },
                new Label("Interface", "Stake_Amounts")
                {
                    Right = 42,
                    Top = 66,
                    Style = Style.Strong,
                    Colour = Tone.TextSoft,
                },
                scrollParent,
            ],
        });
    }

    protected override void OnCreated()
    {
        foreach (var (coins, stakes) in GameData.GetStackAmounts())
        {
            var row = scrollParent.Content.Add(new BetStackProgressTab());
            row.SetStack(coins, [.. Enumerable.Reverse(stakes)]);
            betStackProgressTabs.Add(row);
        }
    }

    protected override void OnShown()
    {
        betStackProgressTabs.ForEach(row => row.SetAsDefault());
        var own = betStackProgressTabs.FindLast(row => row.targetCoin <= PlayerProfile.Coin);
        (own ?? betStackProgressTabs.FirstOrDefault())?.SetAsCurrentBet();
    }
}
