namespace Kerbstorm;

/// <summary>What is heard around the cars: people, animals, wind. All of it goes round without a seam.</summary>
partial class SoundEffects
{
    /// <summary>A loop that begins with what still rings at its end.</summary>
    static SoundLayers Around(double length, uint seed, Action<SoundLayers> fill)
    {
        var c = new SoundLayers(length + 1, seed);
        fill(c);
        return c.CloseLoop(length);
    }

    /// <summary>The island after a race: people who talk it over, wind from the sea, and a bell in the next town.</summary>
    static SoundLayers Evening() => Around(14, seed: 41, c =>
    {
        Talk(c, 15, voices: 14, gain: 0.5);
        Gust(c, 15, 420, 0.3);
        foreach (var (at, note) in new[] { (3.0, "D4"), (4.4, "B3"), (5.8, "G3") })
            c.Strike(at, Audio.Hz(note), FarBell, 5, 0.16, 0.4);
        c.Room(1.8, 0.35, 2600);
    });

    /// <summary>The people at the finish line: they call, whistle and clap, and never all at once.</summary>
    static SoundLayers Crowd() => Around(7, seed: 42, c =>
    {
        c.Scatter(0, 7.9, 56, (at, pick) => Shout(c, at, pick(0.5, 1.4), pick, gain: 0.24));
        c.Scatter(0, 7.8, 420, (at, pick) => Clap(c, at, pick(0.1, 0.4), pick));
        c.Tone(2.3, 0.5, Wave.Sine, Course.Line((0, 1600), (0.2, 2500), (0.5, 2100)), Course.Swell(0.04, 0.3, 0.12), 0.04, 0.6);
        c.Room(1.2, 0.3, 4000);
    });

    /// <summary>A far sea, and gulls that answer each other.</summary>
    static SoundLayers Gulls() => Around(11, seed: 43, c =>
    {
        foreach (double side in (double[])[-0.7, 0.7])
            c.Band(0, 12, ((Course)600).Wobble(0.18, 0.3), 0.6, ((Course)1).Wobble(2 / 11.0, 0.4), 0.22, side);
        foreach (var (at, calls, height, pan) in new[] { (0.7, 4, 1.0, -0.5), (4.6, 2, 0.86, 0.6), (6.6, 5, 1.08, 0.1) })
            for (int i = 0; i < calls; i++)
            {
                double hz = 1150 * height * (1 - 0.03 * i);
                var cry = Course.Line((0, hz * 0.75), (0.07, hz * 1.25), (0.3, hz * 0.8));
                c.Tone(at + 0.36 * i, 0.3, Wave.Saw, cry, Course.Swell(0.04, 0.1, 0.15), 0.09, pan);
                c.Tone(at + 0.36 * i, 0.3, Wave.Sine, cry, Course.Swell(0.04, 0.1, 0.15), 0.3, pan);
            }
        c.Room(1.4, 0.4, 3500);
    });

    /// <summary>Three crickets, each with its own note and its own rests.</summary>
    static SoundLayers Crickets() => Around(8, seed: 44, c =>
    {
        Gust(c, 9, 500, 0.2);
        foreach (var (hz, every, pan) in new[] { (4180.0, 0.8, -0.7), (4520.0, 1.0, 0.6), (3860.0, 1.6, 0.1) })
            for (double at = every / 3; at < 9; at += every)
                for (int chirp = 0; chirp < 4; chirp++)
                    c.Tone(at + 0.055 * chirp, 0.045, Wave.Sine, hz, Course.Swell(0.012, 0.012, 0.018), 0.16, pan);
        c.Room(0.8, 0.25, 7000);
    });

    /// <summary>People who bargain, and their pots and plates.</summary>
    static SoundLayers Bazaar() => Around(11, seed: 45, c =>
    {
        Talk(c, 12, voices: 16, gain: 0.26);
        c.Scatter(0, 11.2, 26, (at, pick) => c.Strike(at, pick(900, 2600), Glass, pick(0.08, 0.25), pick(0.04, 0.12), pick(-0.9, 0.9)));
        c.Scatter(0, 11, 9, (at, pick) => c.Strike(at, pick(300, 700), Wood, 0.12, 0.2, pick(-0.9, 0.9)));
        c.Room(0.9, 0.25, 4500);
    });

    /// <summary>Wind over open land: it howls a little whenever it rises.</summary>
    static SoundLayers OpenWind() => Around(10, seed: 46, c =>
    {
        Gust(c, 11, 520, 1);
        c.Band(0, 11, ((Course)640).Wobble(0.2, 0.25), 9, ((Course)0.5).Wobble(0.2, 0.9), 0.22, -0.5);
        c.Band(0, 11, ((Course)820).Wobble(0.3, 0.2), 9, ((Course)0.5).Wobble(0.1, 0.9), 0.16, 0.5);
    });

    /// <summary>The great bell on the crater. It swings slowly.</summary>
    static SoundLayers StormBell() => Around(9, seed: 47, c =>
    {
        foreach (double at in (double[])[0.2, 3.2])
            c.Strike(at, Audio.Hz("G3"), FarBell, 5.5, 0.6);
        c.Room(2.2, 0.4, 3000);
    });

    /// <summary>Voices too far away to be understood: syllables with rests between them, each speaker at an own height.</summary>
    static void Talk(SoundLayers c, double length, int voices, double gain) => c.Scatter(0, 0.5, voices, (start, pick) =>
    {
        double height = pick(0, 1) < 0.5 ? pick(105, 160) : pick(180, 270), pan = pick(-0.9, 0.9), strength = gain * pick(0.4, 1);
        for (double at = start + pick(0, 1.5); at < length - 0.4;)
        {
            for (int syllables = (int)pick(3, 9); syllables > 0 && at < length - 0.4; syllables--)
            {
                double hz = height * pick(0.85, 1.25), spoken = pick(0.11, 0.24);
                Voice(c, at, spoken, Course.Glide(hz, hz * pick(0.85, 1.1), spoken), Course.Swell(0.03, spoken / 3, spoken / 2), pick, strength, pan);
                at += spoken * pick(0.9, 1.2);
            }
            at += pick(0.3, 1.8);
        }
    });

    static void Shout(SoundLayers c, double at, double length, Func<double, double, double> pick, double gain)
    {
        double hz = pick(0, 1) < 0.5 ? pick(170, 290) : pick(300, 470);
        var melody = Course.Line((0, hz * 0.8), (0.2, hz * 1.15), (length, hz * 0.75)).Wobble(pick(4, 7), 0.02);
        Voice(c, at, length, melody, Course.Swell(0.12, length * 0.4, length * 0.5), pick, gain * pick(0.4, 1), pick(-0.9, 0.9));
    }

    /// <summary>A throat behind a mouth: three resonances make it a vowel.</summary>
    static void Voice(
        SoundLayers c, double at, double length, Course melody, Course level, Func<double, double, double> pick, double gain, double pan)
    {
        var throat = new Oscillator(pick(0, 1));
        var breath = new NoiseSource((uint)pick(1, 1e6));
        var mouth1 = new StateVariable(pick(450, 850), 6);
        var mouth2 = new StateVariable(pick(1050, 1900), 8);
        var mouth3 = new StateVariable(pick(2500, 3100), 8);
        c.Add(at, length, level, t =>
        {
            float air = throat.Saw(melody[t]) + 0.35f * breath.White();
            return mouth1.Band(air) + 0.6f * mouth2.Band(air) + 0.25f * mouth3.Band(air);
        }, gain, pan);
    }

    static void Clap(SoundLayers c, double at, double gain, Func<double, double, double> pick) =>
        c.Band(at, 0.03, pick(850, 2300), 1.4, Course.Hit(0.0008, pick(0.015, 0.03)), gain, pick(-0.95, 0.95));

    /// <summary>Each ear has its own noise, so that it lies around the listener.</summary>
    static void Gust(SoundLayers c, double length, double hz, double gain)
    {
        foreach (double side in (double[])[-0.8, 0.8])
            c.Rumble(0, length, ((Course)hz).Wobble(0.2 + side / 20, 0.4), ((Course)0.7).Wobble(0.2 - side / 20, 0.4), gain, side);
    }
}
