namespace Kerbstorm;

/// <summary>The player is out of a boss race.</summary>
public sealed class PlayerDefeatedPopup : Element
{
    const float ShowSeconds = 2;

    public Action? OnShowCompleted;

    readonly Element verdict = new("Verdict")
    {
        Children =
        [
            new Image(Breakdown.Picture) { Top = 560, Size = new(600, 508) },
            new Lettering(MenuWords.Word("BossEnd_Lost"), Style.Hero with { Size = 104 })
            {
                Width = 680,
                Top = 200,
                Height = 130,
                Colour = Tone.Negative.Lit(.2f),
            },
        ],
    };
    readonly TitleSlab race = new("") { Top = 340, Surface = Surface.Of(BossPoster.Crimson) };

    public PlayerDefeatedPopup() => Children =
    [
        new VistaBackdrop(Vistas.Lair, horizon: 640, scale: 1.6f) { NightAt = 1300, Solid = true },
        verdict,
        race,
    ];

    protected override void OnShown() => Run(Play());

    IEnumerator<Wait> Play()
    {
        race.Title = LeagueLooks.NameOf(RaceSettings.selectedLeague);
        race.PopUp(delay: .7f);
        verdict.Scale = default;
        verdict.ScaleTo(1, 1).Ease(Ease.OutBounce);
        yield return new Haste().Pause(ShowSeconds);
        OnShowCompleted.SafeInvoke();
    }
}
