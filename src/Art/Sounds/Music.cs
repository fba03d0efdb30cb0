namespace Kerbstorm;

/// <summary>The pieces of the game: menu loop, win and lose jingle.</summary>
public static class Music
{
    public const double MenuLufs = -18, JingleLufs = -16;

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

    /// <summary>
    /// 40 bars at 122.5 beats per minute, 78 seconds. Verse, chorus, breather, chorus with a second
    /// voice, verse; every part of eight bars changes the instruments, so the ear gets rest.
    /// </summary>
    public static (float[] Left, float[] Right) Menu()
    {
        const string verse = "Em C G D Em C G D", chorus = "C D Bm Em C D G D", breather = "Am Bm C D Am Bm C Dsus";
        const int a = 0, b = 8, c = 16, d = 24, e = 32;
        var song = new Sequencer(stepFrames: 5400, bars: 40, swing: 0.12);

        var kick = song.Add(Kick, -23);
        kick.Hits(a, 8, "X...x...X...x...").Hits(b, 8, "X...x...X...x.o.").Hits(c, 4, "X.........x.....")
            .Hits(c + 4, 3, "X...x...X...x...").Hits(d, 8, "X...x...X...x.o.").Hits(e, 7, "X...x...X...x...").Hits(e + 7, 1, "X...x...X.......");
        song.Add(Clap, -26, room: 0.2)
            .Hits(a + 2, 6, "....x.......x...").Hits(b, 8, "....X.......X...").Hits(d, 8, "....X.......X..o").Hits(e, 7, "....x.......x...");
        song.Add(Snare, -28, room: 0.12)
            .Hits(b + 7, 1, "............o.xX").Hits(c, 4, "........x.......").Hits(c + 4, 2, "....x.......x...")
            .Hits(c + 6, 1, "x...x...x.x.x.x.").Hits(c + 7, 1, "oooooxxxxxxxX...").Hits(d + 7, 1, "..........x.xxX.").Hits(e + 7, 1, "....x...x.xxx.X.");
        song.Add(Tom, -31, room: 0.15).Hits(e + 7, 1, "........x.......", 150).Hits(e + 7, 1, "...........x....", 120).Hits(a + 7, 1, "............x.x.", 130);
        song.Add(Hat, -33).Hits(a, 8, "..x...x...x...x.").Hits(b, 8, "o.xoo.xoo.xoo.xo").Hits(c + 4, 3, "..x...x...x...x.").Hits(d, 8, "o.xoo.xoo.xoo.xo").Hits(e, 8, "..x...x...x...x.");
        song.Add(OpenHat, -35).Hits(b, 8, "..............x.").Hits(d, 8, "..x...x...x...x.");
        song.Add(Shaker, -36).Hits(a + 4, 4, "xoXoxoXoxoXoxoXo").Hits(c, 7, "xoXoxoXoxoXoxoXo").Hits(e, 8, "xoXoxoXoxoXoxoXo");
        song.Add(Crash, -36, room: 0.2).Hits(b, 1, "X...............").Hits(d, 1, "X...............").Hits(e, 1, "o...............").Hits(c, 1, "o...............");
        var riser = song.Add(Riser, -36, room: 0.2);
        riser.Play((b - 1) * 16, 16, 0, 0.6f);
        riser.Play((d - 2) * 16, 28, 0, 1);

        var bass = song.Add(Bass, -21, pump: 0.55);
        BassLine(bass, a, verse, "x..x..x...x.x...", "........o.......");
        BassLine(bass, b, chorus, "x..x..x.x..x....", "..............x.");
        BassLine(bass, c, breather, "x.......x.......", "................");
        BassLine(bass, d, chorus, "x..x..x.x..x..x.", "....x.......x...");
        BassLine(bass, e, verse, "x..x..x...x.x...", "........o.......");

        var stab = song.Add(Stab, -31.5, room: 0.15, pump: 0.7);
        ChordRhythm(stab, b, chorus, "x..x..x...x..x..", 1.6);
        ChordRhythm(stab, d, chorus, "x..x..x...x..x..", 1.8);
        ChordRhythm(stab, e, verse, "......x.......x.", 1.2);
        var pad = song.Add(Pad, -31, room: 0.3, pump: 0.75);
        ChordRhythm(pad, a, verse, "x...............", 16);
        ChordRhythm(pad, c, breather, "x...............", 16);
        ChordRhythm(pad, d, chorus, "x...............", 16);

        var pluck = song.Add(Pluck, -30, room: 0.2, echo: 0.4, pump: 0.3);
        Arpeggio(pluck, a, verse, "x.xx.xx.x.xx.xx.");
        Arpeggio(pluck, c, breather, "x.x.x.x.x.x.x.x.");
        Arpeggio(pluck, e, verse, "x.xx.xx.x.xx.xx.");

        // The hook: one rhythm (3 3 2 3 5) that climbs and falls with the chords.
        const string hook = """
            E5/3 G5/3 E5/2 D5/3 E5/5 | F#5/3 A5/3 F#5/2 E5/3 D5/5 | D5/3 F#5/3 D5/2 B4/3 D5/5 | E5/6 -/2 B4/2 D5/2 E5/2 G5/2 |
            E5/3 G5/3 E5/2 D5/3 E5/5 | F#5/3 A5/3 B5/2 A5/3 F#5/5 | G5/8 -/2 D5/2 E5/2 G5/2 | A5/3 G5/3 F#5/2 D5/6 -/2
            """;
        const string secondVoice = """
            C5/3 E5/3 C5/2 B4/3 C5/5 | D5/3 F#5/3 D5/2 C5/3 A4/5 | B4/3 D5/3 B4/2 F#4/3 B4/5 | B4/6 -/2 G4/2 B4/2 B4/2 D5/2 |
            C5/3 E5/3 C5/2 B4/3 C5/5 | D5/3 F#5/3 G5/2 F#5/3 D5/5 | D5/8 -/2 B4/2 B4/2 D5/2 | F#5/3 D5/3 D5/2 A4/6 -/2
            """;
        song.Add(Lead, -23.5, room: 0.22, echo: 0.22, pump: 0.2).Melody(b, hook).Melody(d, hook);
        song.Add(Lead, -31, room: 0.25, echo: 0.2, pump: 0.2).Melody(d, secondVoice);
        song.Add(Glass, -32, room: 0.35, echo: 0.35).Melody(d, hook, transpose: 12, velocity: 0.6f);

        song.Add(Keys, -25.5, room: 0.3, echo: 0.3, pump: 0.15)
            .Melody(a + 2, "-/4 B4/2 D5/2 E5/3 D5/5 | -/4 A4/2 D5/2 F#5/3 D5/5 | -/4 B4/2 D5/2 E5/3 G5/5 | G5/3 E5/3 C5/10 | -/4 B4/2 D5/2 G5/3 D5/5 | F#5/3 E5/3 D5/10")
            .Melody(c, "E5/8 C5/6 E5/2 | F#5/8 D5/6 F#5/2 | G5/8 E5/4 G5/4 | A5/10 F#5/2 E5/2 D5/2 | E5/6 C5/2 E5/4 G5/4 | F#5/6 D5/2 F#5/4 A5/4 | G5/6 E5/2 G5/4 B5/4 | A5/12 -/4")
            .Melody(e, "-/4 B4/2 D5/2 E5/3 D5/5 | -/4 G4/2 C5/2 E5/3 C5/5 | -/4 B4/2 D5/2 G5/3 D5/5 | F#5/3 E5/3 D5/10 | -/4 B4/2 D5/2 E5/3 G5/5 | G5/3 E5/3 C5/10 | B4/4 D5/4 G5/6 -/2 | F#5/3 E5/3 D5/10");

        var (left, right) = song.Render(kick);
        Mastering.Music(left, right, MenuLufs, loop: true);
        return (left, right);
    }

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

    static void BassLine(Sequencer.Track track, int bar, string chords, string low, string high)
    {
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
