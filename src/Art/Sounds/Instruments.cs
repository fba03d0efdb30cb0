namespace Kerbstorm;

/// <summary>Saws, slightly detuned and spread from left to right, behind a filter that opens with each note.</summary>
/// <param name="Voices">Saws per note.</param>
/// <param name="Detune">Distance of the outer saws in semitones.</param>
/// <param name="Glide">Seconds to slide from the note before.</param>
public sealed record SawSynth(
    int Voices, double Detune, Adsr Level, double FilterLow, double FilterHigh, double FilterDecay,
    double Q = 0.8, double Sub = 0, double Width = 1, double Vibrato = 0, double Glide = 0, double Drive = 1) : IInstrument
{
    public bool Slides => Glide > 0;

    public double Length(Note note) => Level.Length(note.Seconds);

    public Func<double, (float, float)> Start(Note note)
    {
        var random = new NoiseSource(note.Variant + 1);
        var saws = new Oscillator[Voices];
        var tune = new double[Voices];
        var pan = new float[Voices];
        for (int i = 0; i < Voices; i++)
        {
            double place = Voices == 1 ? 0 : 2.0 * i / (Voices - 1) - 1;
            saws[i] = new Oscillator(random.Unit());
            tune[i] = Math.Pow(2, Detune * place / 12);
            pan[i] = (float)(place * Width * (i % 2 == 0 ? 1 : -1));
        }
        var sub = new Oscillator();
        var left = new StateVariable(1000, Q);
        var right = new StateVariable(1000, Q);
        float scale = (float)(Drive / Math.Sqrt(Voices));
        int n = 0;
        double hz = note.Hz;
        float level = 0, target = 0;
        return t =>
        {
            if (n++ % 16 == 0)
            {
                double cutoff = FilterLow + (FilterHigh - FilterLow) * Math.Exp(-t / FilterDecay) * (0.5 + 0.5 * note.Velocity);
                left.Set(cutoff, Q);
                right.Set(cutoff, Q);
                hz = note.Hz;
                if (Glide > 0 && note.FromHz > 0 && t < Glide * 4)
                    hz *= Math.Pow(note.FromHz / note.Hz, Math.Exp(-t / Glide * 2));
                if (Vibrato > 0)
                    hz *= 1 + Vibrato * Math.Clamp((t - 0.18) * 4, 0, 1) * Math.Sin(Math.Tau * 5.6 * t);
                target = (float)Level.Level(t, note.Seconds);
            }
            level += (target - level) * 0.04f;
            float l = 0, r = 0;
            for (int i = 0; i < saws.Length; i++)
            {
                float saw = saws[i].Saw(hz * tune[i]);
                l += saw * (1 - pan[i]);
                r += saw * (1 + pan[i]);
            }
            float low = Sub > 0 ? (float)Sub * sub.Sine(hz) : 0;
            l = Shaper.Soft(left.Low(l * scale) + low) * level;
            r = Shaper.Soft(right.Low(r * scale) + low) * level;
            return (l, r);
        };
    }
}

/// <summary>Two sines, one bending the other: plucks, bells, electric piano.</summary>
public sealed record BellSynth(double Ratio, double Bend, double BendDecay, double Decay, double Pan = 0) : IInstrument
{
    public Note Simplify(Note note) => note with { Seconds = 0, Variant = note.Variant % 2 }; // struck, not held
    public double Length(Note note) => Decay;

    public Func<double, (float, float)> Start(Note note)
    {
        double phase = 0;
        // Notes alternate a little around their place, as if played by two hands.
        double place = Pan + (note.Variant % 2 == 0 ? 0.25 : -0.25);
        float left = (float)Math.Sqrt(1 - place), right = (float)Math.Sqrt(1 + place);
        return t =>
        {
            phase += note.Hz / Audio.SampleRate;
            double bend = Bend * Math.Exp(-t / BendDecay) * (0.4 + 0.6 * note.Velocity);
            float value = MathF.Sin((float)(Math.Tau * (phase % 1) + bend * Math.Sin(Math.Tau * (phase * Ratio % 1))));
            value *= (float)(Math.Min(1, t / 0.002) * Math.Exp(-6.9 * t / Decay));
            return (value * left, value * right);
        };
    }
}

/// <summary>A falling sine with a short click: bass drum and toms.</summary>
public sealed record DrumSynth(double From, double To, double Fall, double Decay, double Click) : IInstrument
{
    public double Length(Note note) => Decay;

    public Func<double, (float, float)> Start(Note note)
    {
        var body = new Oscillator();
        var noise = new NoiseSource(3);
        var top = new OnePole(1800);
        double shift = note.Hz > 0 ? note.Hz / To : 1;
        return t =>
        {
            float value = body.Sine(shift * (To + (From - To) * Math.Exp(-t / Fall)));
            value = Shaper.Soft(value * 1.6f) * (float)(Math.Min(1, t / 0.0008) * Math.Exp(-6.9 * t / Decay));
            if (t < 0.03)
                value += top.High(noise.White()) * (float)(Click * Math.Min(1, t / 0.0005) * Math.Exp(-t / 0.004));
            return (value, value);
        };
    }
}

/// <summary>Filtered noise: snare, clap, hats, cymbals, sweeps.</summary>
/// <param name="Tone">Frequency of the drum skin below the noise, 0 for none.</param>
/// <param name="Bursts">A clap is several hits in a row.</param>
public sealed record NoiseSynth(double Hz, double Q, bool HighPass, double Decay, double Tone = 0, int Bursts = 1, double Pan = 0) : IInstrument
{
    public double Length(Note note) => Decay + Bursts * 0.011;

    public Func<double, (float, float)> Start(Note note)
    {
        var noise = new NoiseSource(note.Variant + 1);
        var other = new NoiseSource(note.Variant + 11);
        var left = new StateVariable(Hz, Q);
        var right = new StateVariable(Hz, Q);
        var skin = new Oscillator();
        return t =>
        {
            double last = (Bursts - 1) * 0.011;
            double since = t < last ? t % 0.011 : t - last;
            float level = (float)(Math.Min(1, since / 0.0007) * (t < last ? Math.Exp(-since / 0.005) : Math.Exp(-6.9 * since / Decay)));
            float middle = noise.White(), side = other.White() * 0.5f;
            float l = HighPass ? left.High(middle + side) : left.Band(middle + side);
            float r = HighPass ? right.High(middle - side) : right.Band(middle - side);
            float tone = Tone > 0 ? skin.Sine(Tone * (1 + 0.6 * Math.Exp(-t / 0.01))) * (float)Math.Exp(-t / 0.045) * 0.9f : 0;
            return ((l * level + tone) * (float)(1 - Pan), (r * level + tone) * (float)(1 + Pan));
        };
    }
}

/// <summary>Noise that rises over the whole length of a note: leads into the next part of a song.</summary>
public sealed record RiserSynth(double From, double To) : IInstrument
{
    public double Length(Note note) => note.Seconds;

    public Func<double, (float, float)> Start(Note note)
    {
        var noise = new NoiseSource(5);
        var other = new NoiseSource(6);
        var left = new StateVariable(From, 2.5);
        var right = new StateVariable(From, 2.5);
        int n = 0;
        return t =>
        {
            double x = t / note.Seconds;
            if (n++ % 16 == 0)
            {
                double hz = From * Math.Pow(To / From, x);
                left.Set(hz, 2.5);
                right.Set(hz, 2.5);
            }
            float level = (float)(x * x);
            return (left.Band(noise.White()) * level, right.Band(other.White()) * level);
        };
    }
}
