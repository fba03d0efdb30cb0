namespace Kerbstorm;

public class WathcAndWinRewardClaimed : MessageEvent
{
    public WatchAndWinDatas datas = new();

    public override bool CanShow() => true;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var popup = overlay.Make<WatchAndWinTab>(ShopTemplates.WatchAndWin);
        popup.claimedDatas = datas;
        overlay.Show(popup);
    }
}
