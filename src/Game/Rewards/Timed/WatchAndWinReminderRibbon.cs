namespace Kerbstorm;

/// <summary>One prize of watch-and-win as a line of the reminder.</summary>
public sealed class WatchAndWinReminderRibbon : Plate
{
    readonly Image picture = new(Icons.Gift) { Left = 16, Size = new(96, 68) };
    readonly Label amountText = new() { Left = 132, Right = 16, Style = Style.Number, Align = Align.Left };

    public WatchAndWinReminderRibbon()
    {
        Left = 0;
        Right = 0;
        Height = 80;
        Children = [picture, amountText];
    }

    public void SetReminderRibbon(DailyRewardData slot)
    {
        picture.Picture = TimedGifts.Shown(slot).Picture;
        amountText.Text = slot switch
        {
            { coin: > 0 } => PackLooks.Counted("Shop_CoinCount", slot.coin),
            { diamond: > 0 } => PackLooks.Counted("Shop_DiamondCount", slot.diamond),
            { chests: [var first, ..] } => PackLooks.Chests(first),
            _ => "",
        };
    }
}
