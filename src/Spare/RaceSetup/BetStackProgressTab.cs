namespace Kerbstorm;

/// <summary>One row of the stake table: how many coins a player has, and the stakes that go with that.</summary>
public sealed class BetStackProgressTab : Element
{
    public readonly Label playerCoin = new() { Left = 18, Width = 220, Align = Align.Left, Style = Style.Strong };
    public int targetCoin;

    readonly Row stakes = new() { Right = 12, Gap = 8 };

    public BetStackProgressTab()
    {
        Left = 0;
        Right = 0;
        Height = 72;
        Children = [playerCoin, stakes];
    }

    public bool IsCurrent { get; private set; }

    public void SetStack(int coins, List<int> stackCoins)
    {
        targetCoin = coins;
        stakes.DestroyChildren();
        foreach (int stake in stackCoins)
            stakes.Add(new StackView { Listening = false }).SetStack(Numbers.Write(stake));
        if (stackCoins.Count > 0 && Texts.FindOrNull("Interface", $"Stake_Bracket{coins}") is { } bracket)
            playerCoin.Text = bracket;
    }

    public void SetAsCurrentBet() => IsCurrent = true;
    public void SetAsDefault() => IsCurrent = false;

    protected override void Draw(SKCanvas canvas) =>
        Brush.Slab(canvas, Area, 14, 0, Brush.Fill(IsCurrent ? new SKColor(0, 178, 0) : SKColors.Black.Fade(.5f)));
}
