namespace Kerbstorm;

/// <summary>Rings that run over the road exactly as far as a booster reaches.</summary>
public class WaveRings : TimedLook
{
    const int Corners = 56;
    const float Apart = 0.2f; // seconds from one ring to the next
    static readonly Vector3 Dust = Tint.Hex(0xE3D3B0);

    public float Range;
    public int Rings = 1;
    /// <summary>That one ring runs.</summary>
    public float Seconds = 1;
    public bool LiftsDust;

    /// <summary>Shows a wave that carries such rings, from its beginning.</summary>
    public static void Send(Actor wave, float range)
    {
        wave.Below<WaveRings>()!.Range = range;
        wave.Replay();
    }

    protected override void Draw(Shot shot)
    {
        var car = Above<CarAbilityController>()!;
        for (int ring = 0; ring < Rings; ring++)
        {
            float share = (Age - ring * Apart) / Seconds;
            if (share is < 0 or >= 1)
                continue;
            float radius = Range * Ease.OutCubic(share), left = 1 - Ease.InCubic(share);
            DrawRing(shot, car, radius, width: 0.7f + radius * 0.09f, Colour, Opacity * left);
            if (LiftsDust)
                DrawDust(shot, car, radius, share);
        }
    }

    void DrawDust(Shot shot, Actor car, float radius, float share)
    {
        var (centre, up) = RoadBelow(car);
        for (int i = 0; i < Corners; i++)
        {
            float size = (0.4f + 1.5f * share) * (0.6f + Noise.Hash(i, 3));
            var place = centre + Outward(up, i + Noise.Hash(i, 5)) * radius * 0.92f + up * size * 0.6f;
            shot.Air.Facing(shot.View, SoftShape.Smoke, place, new(size), Dust, 0.5f * (1 - share));
        }
    }

    /// <summary>A band on the road, fading inward, and a low wall of light that is still seen where the road rises.</summary>
    public static void DrawRing(Shot shot, Actor car, float radius, float width, Vector3 colour, float opacity)
    {
        var (centre, up) = RoadBelow(car);
        centre += up * 0.25f;
        var from = Outward(up, 0);
        float inner = Math.Max(radius - width, 0);
        var bright = Tint.Mix(colour, Vector3.One, 0.45f);
        for (int i = 1; i <= Corners; i++)
        {
            var to = Outward(up, i);
            Vector3 a = centre + from * radius, b = centre + to * radius;
            shot.Ground.Add(SoftShape.Veil, a, b, centre + to * inner, centre + from * inner, colour, opacity * 0.8f, 0);
            shot.Air.Add(SoftShape.Veil, a, b, b + up * 1.3f, a + up * 1.3f, colour, opacity * 0.6f, 0);
            shot.Air.Ribbon(shot.View, SoftShape.Beam, a, b, 0.3f, bright, opacity, opacity);
            from = to;
        }
    }

    /// <summary>The car itself may just roll over.</summary>
    static (Vector3 Centre, Vector3 Up) RoadBelow(Actor car) =>
        Road.Below(car.Position) is { } road ? (road.Point, road.Normal) : (car.Position, Vector3.UnitY);

    static Vector3 Outward(Vector3 up, float corner)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * corner / Corners);
        var level = new Vector3(sin, 0, cos);
        return Vector3.Normalize(level - up * Vector3.Dot(level, up));
    }
}
