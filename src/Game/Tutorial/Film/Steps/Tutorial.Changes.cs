namespace Kerbstorm;

/// <summary>
/// The smooth changes of time, sound and picture. All run in real time, and a new one replaces the last of
/// its kind.
/// </summary>
partial class Tutorial
{
    public const float FadeInOutDuration = .5f;

    const float WideView = 80, NarrowView = 60;
    /// <summary>What a negative duration stands for.</summary>
    const float TimescaleChangeDuration = 1, AudioPitchChangeDuration = 1, FovChangeDuration = 2, CameraOffsetChangeDuration = 2;
    const float DeepestPitch = .5f;
    /// <summary>At this time scale the music drags too.</summary>
    const float DraggingScale = .25f;

    Tween? timescaleChange, pitchChange;

    bool IsDark => FadeInOutImage.Opacity >= 1;

    public void StartTimescaleChange(float value, float duration)
    {
        timescaleChange = Change("time", Time.Scale, value, Or(duration, TimescaleChangeDuration), scale =>
        {
            Time.Scale = scale;
            MusicAudioSource.Pitch = value switch { DraggingScale => scale + .75f, 0 => Math.Max(scale, .1f), _ => 1 };
            MusicAudioSource.Mute = value == 0 && scale < .1f;
        }).Ease(Ease.OutCubic);
        StartAudioPitchChange(value, AudioPitchChangeDuration);
    }

    /// <summary>The volume needs no change: the sounds of the game stand still with its time.</summary>
    public void StartAudioPitchChange(float value, float duration)
    {
        float to = Math.Clamp(value, DeepestPitch, 1), seconds = Or(duration, AudioPitchChangeDuration);
        pitchChange = Change("pitch", Sound.Game.Pitch, to, seconds, pitch => Sound.Game.Pitch = pitch).Ease(Ease.Linear);
    }

    public void StartFovChange(float value, float duration)
    {
        var camera = TutorialCamera.Camera;
        Change("view", camera.FieldOfView, value, Or(duration, FovChangeDuration), degrees => camera.FieldOfView = degrees)
            .Ease(Ease.InOutSine);
    }

    public void StartCameraOffsetChange(Vector3 offset, float duration)
    {
        var from = TutorialCamera.Offset;
        Change("offset", 0, 1, Or(duration, CameraOffsetChangeDuration), share =>
            TutorialCamera.Offset = Vector3.Lerp(from, offset, share))
            .Ease(Ease.InOutSine);
    }

    public void StartFadeInOut(float from, float to)
    {
        FadeInOutImage.Opacity = from;
        FadeInOutImage.Active = true;
        FadeInOutImage.FadeTo(to, FadeInOutDuration).Ease(Ease.Linear).RealTime().OnDone(() => FadeInOutImage.Active = to > 0);
    }

    static float Or(float duration, float usual) => duration < 0 ? usual : duration;

    Tween Change(string kind, float from, float to, float seconds, Action<float> set) =>
        Tween.Start(this, kind, seconds, () => share => set(share >= 1 ? to : float.Lerp(from, to, share))).RealTime();

    void RestoreTime()
    {
        timescaleChange?.Stop();
        pitchChange?.Stop();
        Time.Scale = Sound.Game.Pitch = 1;
    }

    /// <summary>Time slows and the picture narrows, for a moment of choice.</summary>
    void HoldBreath(float timescale = .1f)
    {
        StartTimescaleChange(timescale, 1);
        StartFovChange(NarrowView, .5f);
    }

    void BreatheOut(float timescale = 1)
    {
        StartTimescaleChange(timescale, 1);
        StartFovChange(WideView, 2);
    }
}
