namespace Kerbstorm;

/// <summary>The pieces of the game: two for the menu, each in two arrangements, and the tunes that end a race.</summary>
public static partial class Music
{
    public const double JingleLufs = -16;

    const string WholeBar = "x...............";

    static readonly (string Low, string High) RestingBass = ("x.......x.......", "................");

    // Chord tones by name; the bass plays the first one.
    static readonly Dictionary<string, string[]> Chords = new()
    {
        ["C"] = ["C", "E", "G", "D"],
        ["D"] = ["D", "F#", "A"],
        ["Bm"] = ["B", "D", "F#", "A"],
        ["Em"] = ["E", "G", "B", "D"],
        ["G"] = ["G", "B", "D"],
        ["Am"] = ["A", "C", "E", "G"],
        ["Dsus"] = ["D", "G", "A"],
        ["B"] = ["B", "D#", "F#"],
        ["Eb"] = ["D#", "G", "A#"],
        ["F"] = ["F", "A", "C"],
    };

    // Instruments
    static readonly DrumSynth Kick = new(From: 210, To: 49, Fall: 0.028, Decay: 0.34, Click: 0.35);
    static readonly DrumSynth Tom = new(From: 260, To: 110, Fall: 0.04, Decay: 0.35, Click: 0.15);
    static readonly NoiseSynth Clap = new(Hz: 1500, Q: 1.1, HighPass: false, Decay: 0.2, Bursts: 3);
    static readonly NoiseSynth Snare = new(Hz: 1900, Q: 0.5, HighPass: false, Decay: 0.17, Tone: 185);
    static readonly NoiseSynth Hat = new(Hz: 7800, Q: 0.8, HighPass: true, Decay: 0.055, Pan: 0.15);
    static readonly NoiseSynth OpenHat = new(Hz: 6800, Q: 0.8, HighPass: true, Decay: 0.24, Pan: 0.15);
    static readonly NoiseSynth Shaker = new(Hz: 5200, Q: 1.2, HighPass: false, Decay: 0.06, Pan: -0.3);
    static readonly NoiseSynth Crash = new(Hz: 5200, Q: 0.6, HighPass: true, Decay: 1.9);
    static readonly RiserSynth Riser = new(From: 400, To: 7000);
    static readonly SawSynth Bass = new(Voices: 2, Detune: 0.06, Level: new(0.004, 0.25, 0.7, 0.05),
        FilterLow: 240, FilterHigh: 1700, FilterDecay: 0.09, Q: 1.1, Sub: 0.8, Width: 0, Drive: 1.1);
    static readonly SawSynth Stab = new(Voices: 5, Detune: 0.14, Level: new(0.003, 0.22, 0.35, 0.12),
        FilterLow: 700, FilterHigh: 4200, FilterDecay: 0.12);
    static readonly SawSynth Pad = new(Voices: 5, Detune: 0.16, Level: new(0.25, 1, 0.9, 0.6),
        FilterLow: 1500, FilterHigh: 700, FilterDecay: 0.8);
    static readonly SawSynth Lead = new(Voices: 3, Detune: 0.09, Level: new(0.006, 0.35, 0.72, 0.09),
        FilterLow: 2300, FilterHigh: 5200, FilterDecay: 0.16, Q: 0.9, Width: 0.5, Vibrato: 0.006, Glide: 0.018);
    static readonly SawSynth Brass = new(Voices: 4, Detune: 0.1, Level: new(0.018, 0.4, 0.8, 0.16),
        FilterLow: 1600, FilterHigh: 5000, FilterDecay: 0.3, Width: 0.7, Vibrato: 0.004);
    static readonly BellSynth Pluck = new(Ratio: 2, Bend: 1.5, BendDecay: 0.05, Decay: 0.42);
    static readonly BellSynth Keys = new(Ratio: 1, Bend: 1.4, BendDecay: 0.35, Decay: 1.7);
    static readonly BellSynth Glass = new(Ratio: 3.5, Bend: 1.1, BendDecay: 0.12, Decay: 1.1, Pan: 0.2);

    public static (float[] Left, float[] Right) Menu() => Full(MenuScore.Kerbstorm);
    public static (float[] Left, float[] Right) MenuQuiet() => Quiet(MenuScore.Kerbstorm);
    public static (float[] Left, float[] Right) RingRoad() => Full(MenuScore.RingRoad);
    public static (float[] Left, float[] Right) RingRoadQuiet() => Quiet(MenuScore.RingRoad);

    /// <summary>Up through three major chords to the top G, with drums: five seconds of triumph.</summary>
    public static (float[] Left, float[] Right) Win()
    {
        var song = new Sequencer(stepFrames: 5000, bars: 2, tail: 1.4);
        song.Add(Brass, -20, room: 0.25)
            .Melody(0, "D5/2 D5/1 D5/1 G5/4 F5/2 G5/2 A#5/4 | A5/2 C6/2 B5/24")
            .Melody(0, "B4/2 B4/1 B4/1 D5/4 C5/2 D5/2 G5/4 | F5/2 A5/2 G5/24");
        var low = song.Add(Brass, -23, room: 0.2);
        foreach (var (step, length, chord) in new[] { (0, 4, "G"), (4, 4, "G"), (8, 4, "F"), (12, 4, "Eb"), (16, 4, "F"), (20, 24, "G") })
            foreach (int note in Voicing(chord))
                low.Play(step, length * 0.9, Audio.Hz(note), 0.7f);
        var bass = song.Add(Bass, -23);
        foreach (var (step, length, note) in new[] { (0, 3, "G2"), (4, 4, "G2"), (8, 4, "F2"), (12, 4, "D#2"), (16, 4, "F2"), (20, 24, "G2") })
            bass.Play(step, length, Audio.Hz(note), 0.8f);
        song.Add(Kick, -24).Hits(0, 2, "X...X...X...X... X...X...........");
        song.Add(Snare, -25, room: 0.3).Hits(0, 2, "..xx..x...x.x.xx x.xxX...........");
        song.Add(Crash, -28, room: 0.3).Hits(1, 1, "....X...........");
        song.Add(Glass, -27, room: 0.4, echo: 0.3).Melody(1, "-/4 G5/1 B5/1 D6/1 G6/1 B6/1 D7/7");
        var (left, right) = song.Render();
        return Finish(left, right);
    }

    /// <summary>A short sigh that ends on an open chord: not this time, but the next race waits.</summary>
    public static (float[] Left, float[] Right) Lose()
    {
        var song = new Sequencer(stepFrames: 6200, bars: 1, tail: 1.8);
        song.Add(Keys, -20, room: 0.3, echo: 0.2).Melody(0, "B4/3 A4/3 G4/3 D4/7").Melody(0, "G4/3 F#4/3 E4/3 A3/7");
        var pad = song.Add(Pad, -24, room: 0.35);
        foreach (var (step, length, chord) in new[] { (0, 3, "Em"), (3, 3, "Bm"), (6, 3, "C"), (9, 20, "Dsus") })
            foreach (int note in Voicing(chord))
                pad.Play(step, length, Audio.Hz(note), 0.7f);
        var bass = song.Add(Bass, -25);
        foreach (var (step, length, note) in new[] { (0, 3, "E2"), (3, 3, "D2"), (6, 3, "C2"), (9, 20, "D2") })
            bass.Play(step, length, Audio.Hz(note), 0.7f);
        song.Add(Tom, -27, room: 0.3).Hits(0, 1, "x..x..x..X......", 90);
        var (left, right) = song.Render();
        return Finish(left, right);
    }

    static (float[] Left, float[] Right) Finish(float[] left, float[] right)
    {
        int fade = Audio.Frames(1.7); // the last chord rings out
        for (int i = 0; i < fade; i++)
        {
            float gain = (float)i / fade;
            left[^(i + 1)] *= gain * gain;
            right[^(i + 1)] *= gain * gain;
        }
        Mastering.Music(left, right, JingleLufs, loop: false);
        return (left, right);
    }

    static void BassLine(Sequencer.Track track, int bar, string chords, (string Low, string High) rhythm)
    {
        var (low, high) = rhythm;
        foreach (string chord in chords.Split(' '))
        {
            int root = Audio.Note(Chords[chord][0] + "1");
            if (root < Audio.Note("G1"))
                root += 12; // small speakers play next to nothing below 50 Hz
            for (int step = 0; step < 16; step++)
            {
                if (low[step] == 'x')
                    track.Play(bar * 16 + step, Gap(low, high, step) * 0.85, Audio.Hz(root), 0.8f);
                else if (high[step] != '.')
                    track.Play(bar * 16 + step, 1, Audio.Hz(root + 12), 0.65f);
            }
            bar++;
        }
    }

    static int Gap(string low, string high, int step)
    {
        int gap = 1;
        while (step + gap < 16 && gap < 8 && low[step + gap] == '.' && high[step + gap] == '.')
            gap++;
        return gap;
    }

    static void ChordRhythm(Sequencer.Track track, int bar, string chords, string rhythm, double steps)
    {
        foreach (string chord in chords.Split(' '))
        {
            for (int step = 0; step < 16; step++)
                if (rhythm[step] == 'x')
                    foreach (int note in Voicing(chord))
                        track.Play(bar * 16 + step, steps, Audio.Hz(note), 0.7f);
            bar++;
        }
    }

    static void Arpeggio(Sequencer.Track track, int bar, string chords, string rhythm)
    {
        int[] order = [0, 2, 1, 3, 2, 4, 3, 1];
        foreach (string chord in chords.Split(' '))
        {
            int[] notes = [.. Voicing(chord)];
            int n = 0;
            for (int step = 0; step < 16; step++)
            {
                if (rhythm[step] != 'x')
                    continue;
                int at = order[n++ % order.Length];
                track.Play(bar * 16 + step, 1, Audio.Hz(notes[at % notes.Length] + 12 + 12 * (at / notes.Length)), step % 4 == 0 ? 0.85f : 0.6f);
            }
            bar++;
        }
    }

    /// <summary>Chord tones folded into the octave from F#3 up: neighbouring chords then move by small steps.</summary>
    static IEnumerable<int> Voicing(string chord)
    {
        int lowest = Audio.Note("F#3");
        return Chords[chord].Select(name => lowest + (Audio.Note(name + "3") - lowest + 24) % 12).Order();
    }
}
