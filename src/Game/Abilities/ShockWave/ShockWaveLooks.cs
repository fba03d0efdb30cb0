namespace Kerbstorm;

/// <summary>What the shock wave looks and sounds like.</summary>
static class ShockWaveLooks
{
    public const float Seconds = 3;
    public static readonly Vector3 Colour = BoosterLooks.PushColour;

    public static Particles Wave() => BoosterLooks.Effect("shock_wave",
        new(SoftShape.Flame)
        {
            Colour = Colour,
            LocalPosition = new(0, 0.15f, 0),
            Lies = true,
            Burst = 2,
            Size = 3,
            Growth = 18,
            Life = 0.3f,
            Scatter = 0,
            Drag = 0,
            Inherits = 1,
        },
        new WaveRings { Colour = Colour, Rings = 1, Seconds = 0.8f, LiftsDust = true });
}
