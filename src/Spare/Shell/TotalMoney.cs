namespace Kerbstorm;

/// <summary>The player's coins, above every window but the first.</summary>
public sealed class TotalMoney : Label
{
    public TotalMoney() => Style = Kerbstorm.Style.Heading;

    protected override void OnCreated()
    {
        Write(PlayerProfile.Coin);
        PlayerProfile.OnMoneyChanged += Write;
    }

    protected override void OnFrame() => Visible = WindowsController.Existing is { HasWindowsHistory: true };

    protected override void OnDestroyed() => PlayerProfile.OnMoneyChanged -= Write;

    void Write(int coins) => Text = Texts.Fill(Texts.Find(MainMenuUI.Table, "Money"), coins);
}
