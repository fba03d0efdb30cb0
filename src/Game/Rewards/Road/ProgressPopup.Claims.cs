namespace Kerbstorm;

/// <summary>Taking a gift from the road.</summary>
public sealed partial class ProgressPopup
{
    const string FirstGiftId = "a1";

    public void HandleNormalClaim(ProgressSeperator row)
    {
        if (row.Point.rtPairGiftId == FirstGiftId)
            FirebaseAnalyticController.TutorialStep(4, "Progress_Page", 1, "Progress_Page_Claim_Button_Click", isEnd: true);
        Claim(row.Point, row.Point.rtPairGiftId, isVipGift: false);
    }

    public void HandleClaimedVip(ProgressSeperator row)
    {
        if (IsVip)
            Claim(row.Point, row.Point.vipRtPair.RtPairVipGiftId, isVipGift: true);
    }

    /// <summary>The trophies are not asked: during a gain the stored ones are still below the gift.</summary>
    void Claim(RTPair point, string giftId, bool isVipGift)
    {
        if (!GameData.GetAllClaimedProgressPrizes().Contains(giftId))
        {
            RegimeTrophyPreset.SaveNewClaimProgress(giftId);
            RegimeProfile.GivePrize(point, RoadGifts.Deliver, isLegend: false, giveLegend: isVipGift);
        }
        ShowGifts();
        RegimeProfile.UpdatedTrophyGift?.Invoke();
        OnProgressRewardGived?.Invoke();
    }
}
