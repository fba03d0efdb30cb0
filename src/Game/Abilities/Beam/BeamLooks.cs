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

    protected override void Draw(Shot shot)
    {
        float share = Age / Seconds;
        if (share >= 1)
            return;
        Vector3 foot = Position, top = foot + Vector3.UnitY * Height;
        float left = 1 - share, radius = Radius * (1 - Ease.InQuad(share));
        shot.Air.Ribbon(shot.View, SoftShape.Band, foot, top, radius * 0.7f, Ice, 0.45f * left, 0);
        shot.Air.Ribbon(shot.View, SoftShape.Beam, foot, top, radius * 1.5f, Vector3.One, left, 0.3f * left);
        WaveRings.DrawRing(shot, this, Radius + 3 * Ease.OutCubic(share), width: 1.5f, Ice, left);
    }
}
