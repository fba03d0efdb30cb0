namespace Kerbstorm;

/// <summary>How the pieces of the menu are played.</summary>
partial class Music
{
    public const double MenuLufs = -18, QuietLufs = -21;

    /// <summary>Where the parts of a piece begin, in bars.</summary>
    const int Verse = 0, Chorus = 8, Breather = 16, LastChorus = 24, LastVerse = 32, Bars = 40;
    const int StepFrames = 5400;

    /// <summary>From here on another arrangement may go on in the place of this one.</summary>
    public const double BarSeconds = (double)StepFrames * Sequencer.StepsPerBar / Audio.SampleRate;

    static Sequencer MenuSong() => new(StepFrames, Bars, swing: 0.12);

    /// <summary>With drums and lead. Every part changes the instruments, so the ear gets rest.</summary>
    static (float[] Left, float[] Right) Full(MenuScore score)
    {
        const int a = Verse, b = Chorus, c = Breather, d = LastChorus, e = LastVerse;
        var song = MenuSong();

        var kick = song.Add(Kick, -23);
        kick.Hits(a, 8, score.KickOfVerse).Hits(b, 8, score.KickOfChorus).Hits(c, 4, "X.........x.....")
            .Hits(c + 4, 3, score.KickOfVerse).Hits(d, 8, score.KickOfChorus).Hits(e, 7, score.KickOfVerse).Hits(e + 7, 1, "X...x...X.......");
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
        BassLine(bass, a, score.Verse, score.BassOfVerse);
        BassLine(bass, b, score.Chorus, score.BassOfChorus);
        BassLine(bass, c, score.Breather, RestingBass);
        BassLine(bass, d, score.Chorus, score.BassOfLastChorus);
        BassLine(bass, e, score.Verse, score.BassOfVerse);

        var stab = song.Add(Stab, -31.5, room: 0.15, pump: 0.7);
        ChordRhythm(stab, b, score.Chorus, score.Stabs, 1.6);
        ChordRhythm(stab, d, score.Chorus, score.Stabs, 1.8);
        ChordRhythm(stab, e, score.Verse, "......x.......x.", 1.2);
        var pad = song.Add(Pad, -31, room: 0.3, pump: 0.75);
        ChordRhythm(pad, a, score.Verse, WholeBar, 16);
        ChordRhythm(pad, c, score.Breather, WholeBar, 16);
        ChordRhythm(pad, d, score.Chorus, WholeBar, 16);

        var pluck = song.Add(Pluck, -30, room: 0.2, echo: 0.4, pump: 0.3);
        Arpeggio(pluck, a, score.Verse, score.Plucks);
        Arpeggio(pluck, c, score.Breather, "x.x.x.x.x.x.x.x.");
        Arpeggio(pluck, e, score.Verse, score.Plucks);

        song.Add(Lead, -23.5, room: 0.22, echo: 0.22, pump: 0.2).Melody(b, score.Hook).Melody(d, score.Hook);
        song.Add(Lead, -31, room: 0.25, echo: 0.2, pump: 0.2).Melody(d, score.SecondVoice);
        song.Add(Glass, -32, room: 0.35, echo: 0.35).Melody(d, score.Hook, transpose: 12, velocity: 0.6f);
        song.Add(Keys, -25.5, room: 0.3, echo: 0.3, pump: 0.15).Melody(a + 2, score.FirstVerse).Melody(c, score.Rest).Melody(e, score.LastVerse);
        return FinishLoop(song.Render(kick), MenuLufs);
    }

    /// <summary>For the workshop and the shop: without the drums, and the electric piano has the hook.</summary>
    static (float[] Left, float[] Right) Quiet(MenuScore score)
    {
        string[] chords = [score.Verse, score.Chorus, score.Breather, score.Chorus, score.Verse];
        var song = MenuSong();
        song.Add(Shaker, -37).Hits(Verse, Bars, "o.x.o.x.o.x.o.xo");
        song.Add(Hat, -40).Hits(Chorus, 8, "....x.......x...").Hits(LastChorus, 16, "....x.......x...");

        var bass = song.Add(Bass, -25);
        var pad = song.Add(Pad, -31, room: 0.35);
        var pluck = song.Add(Pluck, -33, room: 0.3, echo: 0.45);
        foreach (var (part, bars) in chords.Index())
        {
            BassLine(bass, part * 8, bars, RestingBass);
            ChordRhythm(pad, part * 8, bars, WholeBar, 16);
            Arpeggio(pluck, part * 8, bars, part % 2 == 0 ? "x...x.x...x.x..." : "x.....x...x.....");
        }

        song.Add(Keys, -24.5, room: 0.35, echo: 0.3)
            .Melody(Verse + 2, score.FirstVerse).Melody(Chorus, score.Hook).Melody(Breather, score.Rest).Melody(LastChorus, score.Hook).Melody(LastVerse, score.LastVerse);
        song.Add(Keys, -31, room: 0.35).Melody(LastChorus, score.SecondVoice);
        song.Add(Glass, -37, room: 0.45, echo: 0.4).Melody(Breather, score.Rest, transpose: 12, velocity: 0.6f);
        return FinishLoop(song.Render(), QuietLufs);
    }

    static (float[] Left, float[] Right) FinishLoop((float[] Left, float[] Right) song, double lufs)
    {
        Mastering.Music(song.Left, song.Right, lufs, loop: true);
        return song;
    }
}
