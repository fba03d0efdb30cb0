namespace Tools;

/// <summary>Takes the place of the sound device, and judges what it is given.</summary>
sealed class Ear : IDisposable
{
    // In seconds. Coins and cards may follow each other quickly, but a long cue must not be heard over itself.
    const double LeastGap = .05, LongCue = 2;
    const float HighestPeak = .891f; // -1 dB: nearer to full scale, a compressed recording would clip
    /// <summary>The limiter lets nothing clip, but beyond this it is heard to pump.</summary>
    const float DeepestLimiting = .5f;
    /// <summary>Nobody hears what stays below this, 60 dB under full scale.</summary>
    const float Faintest = .001f;
    const double LongestSilence = .5;
    const double WantedLoudness = -17, LoudnessMargin = 1.5; // LUFS
    /// <summary>A cue that begins so often within so many seconds is a fault. A wheel ticks half as quickly.</summary>
    const int MostStarts = 40;
    const double StartsWithin = 3;

    readonly WaveFile? file;
    readonly bool hearsAll;
    readonly HashSet<SoundClip?> clips = [];
    readonly Dictionary<SoundClip, Queue<double>> starts = [];
    readonly LoudnessMeter loudness = new(Loudness.PieceHop);
    readonly TruePeak left = new(), right = new();
    readonly Drone drone = new();
    float[] stereo = [];
    double musicSeconds, effectSeconds, silence, longestSilence;

    /// <param name="path">Where the recording goes, if anywhere.</param>
    /// <param name="hearsAll">Neither the music nor the effects are switched off.</param>
    public Ear(string? path, bool hearsAll)
    {
        file = path == null ? null : new(path);
        this.hearsAll = hearsAll;
        Sound.Mixer.Connected = true;
    }

    public double Seconds { get; private set; }

    float Peak => Math.Max(left.Highest, right.Highest);

    /// <summary>A player who pauses wants quiet.</summary>
    static bool MayBeSilent => GameController.InGameScene && GameController.InPause;

    /// <returns>What is wrong with it.</returns>
    public string? ListenToFrame()
    {
        Array.Resize(ref stereo, 2 * Audio.Frames(Time.RealDelta));
        Sound.Mixer.Render(stereo);
        file?.Add(stereo);
        for (int i = 0; i < stereo.Length; i += 2)
        {
            loudness.Add(stereo[i], stereo[i + 1]);
            left.Add(stereo[i]);
            right.Add(stereo[i + 1]);
        }
        Seconds += Time.RealDelta;
        drone.Listen();

        var heard = Sound.Mixer.Heard.ToList();
        clips.UnionWith(heard.Select(sound => sound.Clip));
        var music = heard.FindAll(sound => sound.Group == Sound.Music);
        var effects = heard.FindAll(sound => sound.Group != Sound.Music);
        musicSeconds += music.Count > 0 ? Time.RealDelta : 0;
        effectSeconds += effects.Count > 0 ? Time.RealDelta : 0;
        return JudgeLevel() ?? JudgeSilence() ?? JudgeMusic(music) ?? JudgeEffects(effects) ?? JudgeBursts(effects);
    }

    /// <returns>What is wrong with the session as a whole.</returns>
    public string? JudgeSession()
    {
        double lufs = Loudness.Integrated(loudness);
        return hearsAll && Math.Abs(lufs - WantedLoudness) > LoudnessMargin ? $"The session has {lufs:0.0} LUFS, not {WantedLoudness}." : null;
    }

    public override string ToString() =>
        $"{Seconds:0} s with {musicSeconds:0} s of music and {effectSeconds:0} s of effects.\n"
        + $"{Loudness.Integrated(loudness):0.0} LUFS, true peak {20 * Math.Log10(Peak):0.0} dB, longest silence {longestSilence:0.0} s, "
        + $"{drone.Share:0.0%} of the driving on one note.\n"
        + $"Not heard: {string.Join(", ", SoundBank.Names.Where(name => !clips.Contains(SoundBank.Find(name))))}";

    public void Dispose()
    {
        Sound.Mixer.Connected = false;
        file?.Dispose();
    }

    string? JudgeLevel() => Peak > HighestPeak || Sound.Mixer.Limiter < DeepestLimiting ? "It is too loud." : null;

    string? JudgeSilence()
    {
        silence = MayBeSilent || stereo.Max(Math.Abs) > Faintest ? 0 : silence + Time.RealDelta;
        longestSilence = Math.Max(longestSilence, silence);
        return hearsAll && silence > LongestSilence ? $"Nothing has been heard for {silence:0.0} s." : null;
    }

    static string? JudgeMusic(List<HeardSound> music)
    {
        if (music.Count > 0 && !SettingsProfile.IsGameMusicOpen)
            return $"The music is off, but {NamesOf(music)} is heard.";
        return music.Count(sound => !sound.IsFadingOut) > 1 ? $"More than one piece of music: {NamesOf(music)}." : null;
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

    string? JudgeBursts(List<HeardSound> effects)
    {
        foreach (var sound in effects)
        {
            if (sound.Clip is not { } clip || sound.IsFadingOut || sound.Seconds > Time.RealDelta)
                continue;
            if (!starts.TryGetValue(clip, out var times))
                starts[clip] = times = [];
            times.Enqueue(Seconds);
            while (times.Peek() < Seconds - StartsWithin)
                times.Dequeue();
            if (times.Count > MostStarts)
                return $"{clip.Name} begins {times.Count} times in {StartsWithin} s.";
        }
        return null;
    }

    static string NamesOf(List<HeardSound> sounds) => string.Join(" and ", sounds.Select(sound => sound.Clip?.Name ?? "a car"));
}
