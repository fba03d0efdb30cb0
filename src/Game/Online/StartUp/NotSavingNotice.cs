namespace Kerbstorm;

/// <summary>Says, in front of every scene, that the disk takes nothing, for as long as that is so.</summary>
public sealed class NotSavingNotice : Element
{
    readonly Plate plate = new(Surface.Of(ButtonKind.Negative))
    {
        Active = false,
        Lift = AdBanner.Lift + 1,
        Top = TopBar.Tall + Space.Gap,
        Size = new(480, 124), // leaves the crosses of popups in view
        OverlapsBecause = "it lies over whatever is shown",
        Children =
        [
            new Image(MenuIcons.Warning) { Left = 18, Size = new(56, 56) },
            new Label("Interface", "Trouble_NotSaving") { Left = 92, Right = 18, Wraps = true, Style = Style.Strong, Align = Align.Left },
        ],
    };

    public NotSavingNotice() => Children = [plate];

    protected override void OnStarted()
    {
        if (Scenes.FindAll<NotSavingNotice>().Count > 1)
            Destroy();
        else
            Scenes.Keep(this);
    }

    protected override void OnFrame() => plate.Active = Preferences.IsFailing;
}
