namespace Kerbstorm;

/// <summary>
/// Every sound of the game by its name. All are made by code: on all cores, while the first screen is still loading.
/// </summary>
public static class SoundBank
{
    static readonly Dictionary<string, (SoundClip Clip, Func<(float[] Left, float[] Right)> Make)> sounds = [];

    static SoundBank()
    {
        // The menu loop takes longest, so it goes first.
        Add("music_menu", 0, Music.Menu);
        Add("music_win", 0, Music.Win);
        Add("music_lose", 0, Music.Lose);
        foreach (var effect in SoundEffects.All) Add(effect.Name, effect.Volume, effect.Render);

        static void Add(string name, double level, Func<(float[], float[])> make) =>
            sounds.Add(name, (new SoundClip(name) { Level = (float)level }, make));
    }

    public static IEnumerable<string> Names => sounds.Keys;

    /// <summary>Silent until it is made.</summary>
    public static SoundClip Find(string name) => sounds.TryGetValue(name, out var sound) ? sound.Clip : throw new ArgumentException($"No sound is called {name}.");

    /// <summary>Half the cores are left to the game that is starting.</summary>
    public static Task MakeAll() => Task.Run(() =>
        Parallel.ForEach(sounds.Values, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, sound =>
        {
            if (sound.Clip.Samples.Length > 0) return;
            var (left, right) = sound.Make();
            sound.Clip.Fill(left, right);
        }));
}
