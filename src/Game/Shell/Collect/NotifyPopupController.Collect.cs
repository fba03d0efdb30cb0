namespace Kerbstorm;

/// <summary>The views that collect coins, stars and small gifts.</summary>
partial class NotifyPopupController
{
    public AutomaticCollectMessageEventPopup automaticCollectMessageEventPopup =>
        field ??= Fixed(new AutomaticCollectMessageEventPopup(this));

    public CoinGiftView CoinGiftView => field ??= Fixed(new CoinGiftView());
    public StarGiftView StarGiftView => field ??= Fixed(new StarGiftView());
    public XpGiftView XpGiftView => field ??= Fixed(new XpGiftView());
    public DailyGiftMessageBox DailyGiftMessageBox => field ??= Fixed(new DailyGiftMessageBox());
}
