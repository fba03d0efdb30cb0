namespace Kerbstorm;

/// <summary>For the first seconds of a race: a small button that explains the perfect launch.</summary>
public class PerfectInfoButton : Element
{
    const float OfferedFor = 5;

    public readonly Bubble infoParent;
    public readonly Pressable infoButton;

    Sequence? explanation;

    public PerfectInfoButton()
    {
        Size = new(168, 48);
        Children =
        [
            infoButton = new HudButton { Size = new(168, 48), Pressed = OnPressedInfoButton, Children =
            [
                new Label(RaceControls.Text("Launch_Info")) { Left = 8, Right = 8, Style = Style.SmallStrong },
            ]},
            infoParent = new Bubble(Texts.Find("ToolTips", "perfectLaunch")) { Left = -10, Bottom = 70, Width = 460, Tip = new(.2f, 1), Active = false },
        ];
    }

    protected override void OnStarted() => After(OfferedFor, () => infoButton.Active = false);

    void Close()
    {
        explanation?.Stop();
        infoParent.Active = false;
    }

    public void OnPressedInfoButton()
    {
        if (infoParent.Active)
            return;
        GameUiController.TakeTextPlace(Close);
        this.Restart(ref explanation, RaceControls.Explain(infoParent));
    }
}
