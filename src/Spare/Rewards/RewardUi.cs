namespace Kerbstorm;

/// <summary>One timed reward by itself, with a mark when it is taken.</summary>
public abstract class RewardUi : Element
{
    readonly PrizeTile tile = new(ShownPrize.Coins(0)) { Top = 0, Size = new(164, 176) };
    readonly Label name = new() { Left = 0, Right = 0, Bottom = -12, Height = 56, Style = Style.Strong, Wraps = true };

    protected RewardUi()
    {
        Size = new(176, 220);
        Children = [tile, name];
    }

    public abstract void SetRewardUi(DailyRewardData slot);

    public void SetAsOpened() => tile.State = PrizeState.Claimed;

    public void SetAsNotOpened() => tile.State = PrizeState.Normal;

    protected void Show(DailyRewardData gift)
    {
        tile.Prize = TimedGifts.Shown(gift);
        name.Text = TimedGifts.NameOf(gift);
    }
}
