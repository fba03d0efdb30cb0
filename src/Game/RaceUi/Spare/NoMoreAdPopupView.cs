namespace Kerbstorm;

/// <summary>Tells of the pack that ends the sponsor breaks. There is no shop to take it from yet, so it can only be closed.</summary>
public class NoMoreAdPopupView : Element
{
    public Action? Cancelled;

    public NoMoreAdPopupView() => Children =
    [
        new Veil(),
        new Panel(Hud.Text("NoBreaks_Title")) { Size = new(620, 240), Closed = Close, Children =
        [
            new Label(Hud.Table, "NoBreaks_Text") { Left = 40, Right = 40, Wraps = true, Style = Style.Body },
        ]},
    ];

    protected override void OnShown() => PlayerProfile.ShowedBuyNoMoreAdPopup = true;

    void Close()
    {
        Cancelled?.Invoke();
        Destroy();
    }
}
