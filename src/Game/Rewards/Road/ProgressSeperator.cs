namespace Kerbstorm;

/// <summary>One point of the trophy road with its two gifts.</summary>
public sealed class ProgressSeperator : RoadStop
{
    public ProgressSeperator(RTPair point) : base(point.gapValue, RoadGifts.Shown(point), RoadGifts.Shown(point.vipRtPair))
    {
        Point = point;
        Free.Claim.Pressed = OnPressedClaimNormal;
        Vip.Claim.Pressed = OnPressedClaimVip;
    }

    public RTPair Point { get; }
    public Button normalProgressRewardClaim => Free.Claim;
    public Button vipProgressRewardClaim => Vip.Claim;

    public Action<ProgressSeperator>? OnPressedNormalClaim { get; set; }
    public Action<ProgressSeperator>? OnPressedVipClaim { get; set; }

    public void OnPressedClaimNormal() => OnPressedNormalClaim?.Invoke(this);
    public void OnPressedClaimVip() => OnPressedVipClaim?.Invoke(this);

    /// <param name="claimed">The ids of all gifts that were taken.</param>
    /// <param name="isNext">It is the one to drive for.</param>
    public void Show(int trophies, List<string> claimed, bool isVip, bool isNext)
    {
        bool isReached = Point.gapValue <= trophies;
        Milestone.IsReached = isReached;
        Free.Stage = StageOf(Point.rtPairGiftId, isReached);
        Vip.Stage = StageOf(Point.vipRtPair.RtPairVipGiftId, isReached && isVip);

        GiftStage StageOf(string giftId, bool isDue) =>
            claimed.Contains(giftId) ? GiftStage.Claimed
            : isDue ? GiftStage.Ready
            : isNext ? GiftStage.Next
            : GiftStage.Later;
    }

    /// <summary>The car has arrived: the locks of the gifts that are the player's spring open.</summary>
    public void Unlock(bool isVip)
    {
        Milestone.IsReached = true;
        Milestone.Punch(.3f, .4f, swings: 2);
        Free.Unlock();
        if (isVip)
            Vip.Unlock();
        else if (Vip.Stage == GiftStage.Next)
            Vip.Stage = GiftStage.Later;
    }

    /// <summary>Only when the road takes presses again, so that none is lost.</summary>
    public void OfferClaims(bool isVip)
    {
        Free.OfferClaim(isTheOneToPress: true);
        if (isVip)
            Vip.OfferClaim(isTheOneToPress: false);
    }
}
