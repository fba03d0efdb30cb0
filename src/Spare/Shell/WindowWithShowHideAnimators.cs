namespace Kerbstorm;

/// <summary>A window that grows into view and fades out of it, each with a sound. It is closed until it is opened.</summary>
public class WindowWithShowHideAnimators : Window
{
    /// <summary>Real seconds before it appears for the first time, and until it has gone.</summary>
    public float DellayFirstShow = .3f, DellayToDesableGO = .3f;
    public string ShowClip = "window_show", HideClip = "window_hide";

    readonly Backdrop shield = new("Shield") { Solid = true, Active = false };
    Sequence? running;

    public WindowWithShowHideAnimators()
    {
        Active = false;
        Add(shield);
    }

    public bool IsInitialized { get; private set; }

    public override void Open()
    {
        Active = true;
        Begin(Show());
    }

    public override void Close()
    {
        if (IsShown)
            Begin(Hide());
        else
            Active = false;
    }

    public void StopAnimation()
    {
        running?.Stop();
        Tween.StopAll(this);
    }

    void Begin(IEnumerator<Wait> steps)
    {
        StopAnimation();
        running = Run(steps);
    }

    IEnumerator<Wait> Show()
    {
        Opacity = 0;
        shield.Active = false;
        if (!IsInitialized)
        {
            yield return Wait.Real(DellayFirstShow);
            IsInitialized = true;
        }
        Scale = new(.94f);
        ScaleTo(1, Motion.PopupIn).Ease(Ease.OutBack).RealTime();
        FadeTo(1, Motion.PopupOut).RealTime();
        SoundControllerInUI.PlayAudioClip(SoundBank.Find(ShowClip));
    }

    IEnumerator<Wait> Hide()
    {
        shield.Active = true; // what is leaving takes no more presses
        shield.ToFront();
        SoundControllerInUI.PlayAudioClip(SoundBank.Find(HideClip));
        FadeTo(0, DellayToDesableGO).RealTime();
        yield return Wait.Real(DellayToDesableGO);
        Active = false;
    }
}
