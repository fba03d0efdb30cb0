namespace Kerbstorm;

/// <summary>Plays the sounds of windows, each to its end, also across a change of scene.</summary>
public sealed class SoundControllerInUI : KeptService<SoundControllerInUI>
{
    const int PriorityStep = 8;

    public readonly List<AudioSource> SourcePool = [];

    public static void PlayAudioClip(SoundClip? clip)
    {
        if (clip == null)
            return;
        if (Existing == null)
            Template.Find(B.ResourcesSettings.SoundControllerInUI)!.Make().Active = true;
        Instance.Play(clip);
    }

    public void Play(SoundClip clip)
    {
        var source = SourcePool.Find(source => !source.IsPlaying) ?? AddSource();
        source.Clip = clip;
        source.Play();
    }

    AudioSource AddSource()
    {
        var source = Object.Attach(new AudioSource { Group = Sound.Interface, Priority = SourcePool.Count * PriorityStep });
        SourcePool.Add(source);
        return source;
    }
}
