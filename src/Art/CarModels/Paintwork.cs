namespace Kerbstorm;

public enum Pattern { Plain, TwinStripes, WideStripe, SideBand, Slash, Skirt, Fade, Shards, Flash, Hoops }

/// <summary>All colours of one car. A livery names two of them; the rest follows from the car.</summary>
sealed record Paintwork
{
    const uint Chalk = 0xF7F7F2, Coal = 0x20242F, Buttercup = 0xFFC21A;

    public readonly uint Main, Second, Third, Rim, Neon;
    public readonly Pattern Pattern;
    public readonly int Number;
    public readonly bool DarkRoof;

    /// <summary>A second colour too close to the main one gives way to coal or chalk: a pattern always shows.</summary>
    public Paintwork(CarShape shape, string pattern, uint main, uint second)
    {
        Main = main;
        Second = Apart(main, second) ? second : Bright(main) ? Coal : Chalk;
        Rim = shape.Rim;
        Neon = shape.Neon;
        Number = shape.Number;
        DarkRoof = shape.DarkRoof;
        Third = new[] { Rim, Chalk, Coal, Buttercup }.First(colour => Apart(colour, Main) && Apart(colour, Second));
        Pattern = Enum.TryParse<Pattern>(pattern, out var known) ? known : Pattern.Plain;
    }

    static bool Apart(uint a, uint b) => Vector3.Distance(Tint.Hex(a), Tint.Hex(b)) > 0.35f;
    static bool Bright(uint colour) => Vector3.Dot(Tint.Hex(colour), new(0.30f, 0.59f, 0.11f)) > 0.5f;
}
