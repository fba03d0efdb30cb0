namespace Kerbstorm;

/// <summary>
/// What is played in the menu, whatever the instruments: 40 bars at 122.5 beats per minute, 78 seconds, in five parts of
/// eight: verse, chorus, breather, chorus, verse. Both pieces end on the same bar, so each may follow the other.
/// </summary>
sealed record MenuScore
{
    /// <summary>Chords, one a bar.</summary>
    public required string Verse, Chorus, Breather;
    /// <summary>The melody of the chorus, and a voice below it.</summary>
    public required string Hook, SecondVoice;
    /// <summary>Answers over the verses; the first is silent for two bars.</summary>
    public required string FirstVerse, LastVerse;
    public required string Rest;

    public string KickOfVerse = "X...x...X...x...", KickOfChorus = "X...x...X...x.o.";
    public (string Low, string High) BassOfVerse = ("x..x..x...x.x...", "........o.......");
    public (string Low, string High) BassOfChorus = ("x..x..x.x..x....", "..............x.");
    public (string Low, string High) BassOfLastChorus = ("x..x..x.x..x..x.", "....x.......x...");
    public string Stabs = "x..x..x...x..x..";
    public string Plucks = "x.xx.xx.x.xx.xx.";

    /// <summary>The song of the island. Its hook has one rhythm (3 3 2 3 5) that climbs and falls with the chords.</summary>
    public static readonly MenuScore Kerbstorm = new()
    {
        Verse = "Em C G D Em C G D",
        Chorus = "C D Bm Em C D G D",
        Breather = "Am Bm C D Am Bm C Dsus",
        Hook = """
            E5/3 G5/3 E5/2 D5/3 E5/5 | F#5/3 A5/3 F#5/2 E5/3 D5/5 | D5/3 F#5/3 D5/2 B4/3 D5/5 | E5/6 -/2 B4/2 D5/2 E5/2 G5/2 |
            E5/3 G5/3 E5/2 D5/3 E5/5 | F#5/3 A5/3 B5/2 A5/3 F#5/5 | G5/8 -/2 D5/2 E5/2 G5/2 | A5/3 G5/3 F#5/2 D5/6 -/2
            """,
        SecondVoice = """
            C5/3 E5/3 C5/2 B4/3 C5/5 | D5/3 F#5/3 D5/2 C5/3 A4/5 | B4/3 D5/3 B4/2 F#4/3 B4/5 | B4/6 -/2 G4/2 B4/2 B4/2 D5/2 |
            C5/3 E5/3 C5/2 B4/3 C5/5 | D5/3 F#5/3 G5/2 F#5/3 D5/5 | D5/8 -/2 B4/2 B4/2 D5/2 | F#5/3 D5/3 D5/2 A4/6 -/2
            """,
        FirstVerse = """
            -/4 B4/2 D5/2 E5/3 D5/5 | -/4 A4/2 D5/2 F#5/3 D5/5 | -/4 B4/2 D5/2 E5/3 G5/5 | G5/3 E5/3 C5/10 |
            -/4 B4/2 D5/2 G5/3 D5/5 | F#5/3 E5/3 D5/10
            """,
        Rest = """
            E5/8 C5/6 E5/2 | F#5/8 D5/6 F#5/2 | G5/8 E5/4 G5/4 | A5/10 F#5/2 E5/2 D5/2 |
            E5/6 C5/2 E5/4 G5/4 | F#5/6 D5/2 F#5/4 A5/4 | G5/6 E5/2 G5/4 B5/4 | A5/12 -/4
            """,
        LastVerse = """
            -/4 B4/2 D5/2 E5/3 D5/5 | -/4 G4/2 C5/2 E5/3 C5/5 | -/4 B4/2 D5/2 G5/3 D5/5 | F#5/3 E5/3 D5/10 |
            -/4 B4/2 D5/2 E5/3 G5/5 | G5/3 E5/3 C5/10 | B4/4 D5/4 G5/6 -/2 | F#5/3 E5/3 D5/10
            """,
    };

    /// <summary>The way home: a brighter key, a beat that leans back, and a hook that starts with a long step (4 2 2 3 5).</summary>
    public static readonly MenuScore RingRoad = new()
    {
        Verse = "G Bm C D G Bm Am D",
        Chorus = "C G D Em C G Am D",
        Breather = "Em Bm C G Em Bm Am Dsus",
        Hook = """
            E5/4 D5/2 E5/2 G5/3 E5/5 | D5/4 B4/2 D5/2 G5/3 D5/5 | F#5/4 E5/2 F#5/2 A5/3 F#5/5 | G5/6 -/2 E5/2 F#5/2 G5/4 |
            E5/4 D5/2 E5/2 G5/3 A5/5 | B5/4 A5/2 G5/2 D5/3 G5/5 | A5/4 G5/2 E5/2 C5/3 E5/5 | F#5/3 E5/3 F#5/2 D5/6 -/2
            """,
        SecondVoice = """
            C5/4 G4/2 C5/2 E5/3 C5/5 | B4/4 G4/2 B4/2 D5/3 B4/5 | D5/4 A4/2 D5/2 F#5/3 D5/5 | E5/6 -/2 B4/2 D5/2 E5/4 |
            C5/4 G4/2 C5/2 E5/3 E5/5 | G5/4 D5/2 D5/2 B4/3 D5/5 | E5/4 E5/2 C5/2 A4/3 C5/5 | D5/3 A4/3 D5/2 A4/6 -/2
            """,
        FirstVerse = """
            -/4 G4/2 C5/2 E5/3 G5/5 | F#5/3 E5/3 D5/10 | -/4 B4/2 D5/2 G5/3 D5/5 | -/4 B4/2 D5/2 F#5/3 D5/5 |
            E5/3 C5/3 E5/2 G5/8 | F#5/3 E5/3 D5/10
            """,
        Rest = """
            G5/8 E5/6 G5/2 | F#5/8 D5/6 F#5/2 | E5/6 D5/2 E5/4 G5/4 | D5/10 B4/2 D5/2 E5/2 |
            G5/6 E5/2 G5/4 B5/4 | A5/6 F#5/2 D5/4 F#5/4 | E5/6 C5/2 E5/4 G5/4 | A5/12 -/4
            """,
        LastVerse = """
            -/4 B4/2 D5/2 G5/3 D5/5 | -/4 B4/2 D5/2 F#5/3 D5/5 | -/4 C5/2 E5/2 G5/3 E5/5 | F#5/3 E5/3 D5/10 |
            -/4 B4/2 D5/2 G5/3 B5/5 | A5/3 F#5/3 D5/10 | C5/4 E5/4 G5/6 -/2 | F#5/3 E5/3 D5/10
            """,
        KickOfVerse = "X.....x.X.....o.",
        KickOfChorus = "X...x...X..x..x.",
        BassOfVerse = ("x.....x.x.......", "...o.......x..x."),
        BassOfChorus = ("x...x.x...x.x...", "..x.....x.....x."),
        BassOfLastChorus = ("x...x.x...x.x..x", "..x.....x.....x."),
        Stabs = "..x..x....x..x..",
        Plucks = "x..x..x.x..x..x.",
    };
}
