namespace Kerbstorm;

/// <summary>What the sleep looks and sounds like.</summary>
static class SleepLooks
{
    public static readonly Vector3 Colour = Tint.Hex(0x9D6BFF);

    public static Particles Wave() => BoosterLooks.Effect("sleep_wave",
        new(SoftShape.Glow) { Colour = Colour, Burst = 40, Size = 0.4f, Life = 0.9f, Scatter = 9, Drag = 0.5f, Inherits = 1 },
        new WaveRings { Colour = Colour, Rings = 3, Seconds = 1.1f });

    /// <summary>Over a car that sleeps.</summary>
    public static Particles Dozing() => BoosterLooks.Effect("snore",
        new(SoftShape.Smoke)
        {
            Colour = Tint.Hex(0xB99BFF),
            Opacity = 0.45f,
            Loops = true,
            Rate = 14,
            Size = 0.4f,
            Growth = 0.9f,
            Life = 0.7f,
            Extent = new(0.7f, 0.1f, 1),
            Scatter = 0.4f,
            Drag = 0.1f,
            Inherits = 0.97f,
        },
        new RoofMarks(RoofMarks.Kind.Letters) { Colour = Tint.Hex(0xE6D9FF) });
}
