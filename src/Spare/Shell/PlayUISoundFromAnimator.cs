namespace Kerbstorm;

/// <summary>For motions that make a sound at one of their moments.</summary>
public sealed class PlayUISoundFromAnimator : Component
{
    public void PlaySound(SoundClip? clip) => SoundControllerInUI.PlayAudioClip(clip);
}
