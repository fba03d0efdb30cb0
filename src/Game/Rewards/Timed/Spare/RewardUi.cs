namespace Kerbstorm;

/// <summary>One timed reward by itself, be it coins, diamonds or chests, with a mark when it is taken.</summary>
public sealed class RewardUi : Element
{
    readonly PrizeTile tile = new(ShownPrize.Coins(0)) { Top = 0, Size = new(164, 176) };
    readonly Label name = new() { Left = 0, Right = 0, Bottom = 0, Height = 36, Style = Style.Strong };

    public RewardUi()
    {
        Size = new(176, 220);
        Children = [tile, name];
    }

    public void SetRewardUi(DailyRewardData slot)
    {
        tile.Prize = TimedGifts.Shown(slot);
        name.Text = TimedGifts.NameOf(slot);
    }

    public void SetAsOpened() => tile.State = PrizeState.Claimed;

    public void SetAsNotOpened() => tile.State = PrizeState.Normal;
}
