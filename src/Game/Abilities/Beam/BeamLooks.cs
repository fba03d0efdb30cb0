namespace Kerbstorm;

/// <summary>What the beam looks and sounds like, at both its ends.</summary>
static class BeamLooks
{
    public const float FlashSeconds = 4;

    public static Particles Flash() => BoosterLooks.Effect("beam_teleport",
        new(SoftShape.Glow) { Colour = BeamColumn.Ice, Burst = 36, Size = 0.5f, Life = 0.9f, Extent = new(1.4f, 0.6f, 2.2f), Rise = 14, Drag = 0.3f, Inherits = 1 },
        new BeamColumn());
}

/// <summary>A white column from the sky, that narrows and goes out.</summary>
public class BeamColumn : TimedLook
{
    public static readonly Vector3 Ice = Tint.Hex(0xBFE6FF);

    const float Seconds = 0.9f, Height = 45, Radius = 2.6f;
    /// <summary>So high it has no edge, metres.</summary>
    const float FadeIn = 2;

    protected override void Draw(Shot shot)
    {
        float share = Age / Seconds;
        if (share >= 1)
            return;
        float far = Tint.Smooth(8, 14, Vector3.Distance(shot.View.Eye, Position)); // who beams flies through it, and would see only white
        float left = (1 - share) * far, radius = Radius * (1 - Ease.InQuad(share));
        Rise(SoftShape.Band, radius * 0.7f, Ice, 0.45f * left, 0);
        Rise(SoftShape.Beam, radius * 1.5f, Vector3.One, left, 0.3f * left);
        WaveRings.DrawRing(shot, this, Radius + 3 * Ease.OutCubic(share), width: 1.5f, Ice, left);

        void Rise(SoftShape shape, float halfWidth, Vector3 colour, float low, float high)
        {
            Vector3 foot = Position, full = foot + Vector3.UnitY * FadeIn, top = foot + Vector3.UnitY * Height;
            shot.Air.Ribbon(shot.View, shape, foot, full, halfWidth, colour, 0, low);
            shot.Air.Ribbon(shot.View, shape, full, top, halfWidth, colour, low, high);
        }
    }
}
