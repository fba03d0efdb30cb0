namespace Kerbstorm;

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
