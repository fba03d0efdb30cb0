namespace Tools;

/// <summary>Takes the place of the sound device, and judges what it is given.</summary>
sealed class Ear : IDisposable
{
    // In seconds. Coins and cards may follow each other quickly, but a long cue must not be heard over itself.
    const double LeastGap = .05, LongCue = 2;
    /// <summary>The limiter lets nothing clip, but beyond this it is heard to pump.</summary>
    const float DeepestLimiting = .7f;

    readonly WaveFile? file;
    readonly HashSet<SoundClip?> clips = [];
    float[] stereo = [];
    float peak;
    double musicSeconds, effectSeconds;

    /// <param name="path">Where the recording goes, if anywhere.</param>
    public Ear(string? path)
    {
        file = path == null ? null : new(path);
        Sound.Mixer.Connected = true;
    }

    public double Seconds { get; private set; }

    /// <returns>What is wrong with it.</returns>
    public string? ListenToFrame()
    {
        Array.Resize(ref stereo, 2 * Audio.Frames(Time.RealDelta));
        Sound.Mixer.Render(stereo);
        file?.Add(stereo);
        foreach (float sample in stereo)
            peak = Math.Max(peak, Math.Abs(sample));
        Seconds += Time.RealDelta;

        var heard = Sound.Mixer.Heard.ToList();
        clips.UnionWith(heard.Select(sound => sound.Clip));
        var music = heard.FindAll(sound => sound.Group == Sound.Music);
        var effects = heard.FindAll(sound => sound.Group != Sound.Music);
        musicSeconds += music.Count > 0 ? Time.RealDelta : 0;
        effectSeconds += effects.Count > 0 ? Time.RealDelta : 0;
        return JudgeLevel() ?? JudgeMusic(music) ?? JudgeEffects(effects);
    }

    public override string ToString() =>
        $"{Seconds:0} s with {musicSeconds:0} s of music and {effectSeconds:0} s of effects; the peak is {20 * Math.Log10(peak):0.0} dB.\n"
        + $"Not heard: {string.Join(", ", SoundBank.Names.Where(name => !clips.Contains(SoundBank.Find(name))))}";

    public void Dispose()
    {
        Sound.Mixer.Connected = false;
        file?.Dispose();
    }

    string? JudgeLevel() => peak >= 1 || Sound.Mixer.Limiter < DeepestLimiting ? "It is too loud." : null;

    static string? JudgeMusic(List<HeardSound> music)
    {
        if (music.Count > 0 && !SettingsProfile.IsGameMusicOpen)
            return $"The music is off, but {NamesOf(music)} is heard.";
        return music.Count > 1 ? $"More than one piece of music: {NamesOf(music)}." : null;
    }

    /// <summary>In a race several cars may well make the same sound, so only the interface's cues are compared.</summary>
    static string? JudgeEffects(List<HeardSound> effects)
    {
        if (effects.Count > 0 && !SettingsProfile.IsGameSoundOpen)
            return $"The effects are off, but {NamesOf(effects)} is heard.";
        var cues = effects.Where(sound => sound.Group == Sound.Interface && !sound.IsFadingOut);
        foreach (var same in cues.GroupBy(sound => sound.Clip!))
        {
            double[] ages = [.. same.Select(sound => sound.Seconds).Order()];
            double gap = same.Key.Seconds < LongCue ? LeastGap : same.Key.Seconds;
            if (ages is [var newest, var before, ..] && before - newest < gap)
                return $"{same.Key.Name} plays twice, {before - newest:0.00} s apart.";
        }
        return null;
    }

    static string NamesOf(List<HeardSound> sounds) => string.Join(" and ", sounds.Select(sound => sound.Clip?.Name ?? "a car"));
}
