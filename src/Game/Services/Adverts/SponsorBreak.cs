namespace Kerbstorm;

/// <summary>What the game shows where an advert would be: a short pause that says what it is.</summary>
public sealed class SponsorBreak : Element
{
    public const string Table = "SponsorBreak";
    public const float Seconds = 3;

    readonly Action<bool> ended;
    readonly ProgressBar bar = new() { Width = 500, Bottom = 52, Colour = Tone.Action };

    /// <param name="ended">Told whether it was seen to its end.</param>
    public SponsorBreak(bool rewards, Action<bool> ended)
    {
        (this.ended, Lift) = (ended, AdBanner.Lift + 1);
        Children =
        [
            new Rays { Solid = true },
            new Panel(Texts.Find(Table, "Title")) { Size = new(620, 760), Closed = () => End(false), Children =
            [
                new Label(Texts.Find(Table, rewards ? "ForReward" : "Plain")) { Left = 40, Right = 40, Bottom = 110, Height = 100, Wraps = true },
                bar,
            ]},
        ];
    }

    protected override void OnShown() => bar.FillTo(1, Seconds).Ease(Ease.Linear).RealTime().OnDone(() => End(true));

    void End(bool seen)
    {
        Destroy();
        ended(seen);
    }
}
