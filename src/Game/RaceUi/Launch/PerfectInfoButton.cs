namespace Kerbstorm;

/// <summary>For the first seconds of a race: a question mark that explains the perfect launch.</summary>
public class PerfectInfoButton : Element
{
    const float OfferedFor = 5;

    public readonly Bubble infoParent;
    public readonly Button infoButton;

    public PerfectInfoButton()
    {
        Size = new(Space.Touch, Space.Touch);
        Children =
        [
            infoButton = new Button("?") { Size = new(68, 68), Pressed = OnPressedInfoButton },
            infoParent = new Bubble(Texts.Find("ToolTips", "perfectLaunch")) { Left = -20, Bottom = 170, Width = 460, Tip = new(.1f, 1), Active = false },
        ];
    }

    protected override void OnStarted() => After(OfferedFor, () => infoButton.Active = false);

    public void OnPressedInfoButton() { if (!infoParent.Active) Run(RaceControls.Explain(infoParent)); }
}
