namespace Kerbstorm;

/// <summary>Shows one gift of a legend level on its tile.</summary>
public sealed class ProgressPopupVipGiftPoint(PrizeTile tile)
{
    public bool claimed
    {
        get => tile.State == PrizeState.Claimed;
        set => tile.State = value ? PrizeState.Claimed
            : VipSubscriptionController.Instance.IsVip ? PrizeState.Normal
            : PrizeState.Locked;
    }

    /// <summary>An empty gift leaves a gap.</summary>
    public void SetProgressPopupVipGiftPoint(RTPair rTPair)
    {
        var prize = RoadGifts.Shown(rTPair);
        tile.Visible = prize != null;
        tile.Prize = prize ?? tile.Prize;
        claimed = false;
    }

    public void TickOff()
    {
        claimed = true;
        tile.Punch(.3f, .5f, swings: 2);
        Cue.Play("level_up");
    }
}
