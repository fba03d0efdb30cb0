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
            new Image(Breakdown.Picture) { Top = 460, Size = new(520, 440) },
            new Lettering(MenuWords.Word("BossEnd_Lost"), Style.Hero) { Width = 620, Top = 940, Height = 110 },
        ],
    };

    public PlayerDefeatedPopup() => Children =
    [
        new VistaBackdrop(Vistas.Lair, horizon: 640, scale: 1.6f) { NightAt = 1300, Solid = true },
        verdict,
    ];

    protected override void OnShown() => Run(Play());

    IEnumerator<Wait> Play()
    {
        verdict.Scale = default;
        verdict.ScaleTo(1, 1).Ease(Ease.OutBounce);
        yield return new Haste().Pause(ShowSeconds);
        OnShowCompleted.SafeInvoke();
    }
}
