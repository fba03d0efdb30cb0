using static Kerbstorm.BoosterMeshes;

namespace Kerbstorm;

/// <summary>What a mine looks like until it goes off.</summary>
static class MineLooks
{
    /// <summary>A round tin with warning stripes and a lamp, standing on the ground.</summary>
    public static readonly Mesh Mesh = Shape(mesh =>
    {
        mesh.Ink(Dark, 0.5f).Tube(default, new(0, 0.3f, 0), 0.95f, 0.9f, 20);
        mesh.Ink(0x8A93A8, 0.7f).Tube(new(0, 0.3f, 0), new(0, 0.46f, 0), 0.68f, 0.45f, 20);
        mesh.Ink(Red, 0.8f, glow: 0.8f).Blob(new(0, 0.48f, 0), new(0.28f), detail: 1, rough: 0, seed: 0, soft: 1);
        mesh.Ink(Yellow, 0.3f, glow: 0.3f);
        for (int stripe = 0; stripe < 8; stripe++)
        {
            mesh.Place = Matrix4x4.CreateRotationY(stripe * MathF.PI / 4);
            mesh.Box(new(0, 0.17f, 0.84f), new(0.36f, 0.32f, 0.26f));
        }
    });
}

/// <summary>The lamp of a mine and the warning that it throws on the road.</summary>
public class MineLight : TimedLook
{
    const float RippleSeconds = 0.8f;

    protected override void Draw(Shot shot)
    {
        Vector3 ground = Position + Up * 0.06f, lamp = ground + Up * 0.6f;
        float ripple = Age / RippleSeconds % 1, radius = 1.5f + 1.8f * ripple;
        shot.Ground.Add(SoftShape.Glow, ground, Right * 4, Forward * 4, Colour, 1);
        shot.Ground.Add(SoftShape.Ring, ground, Right * radius, Forward * radius, Colour, 1 - ripple);
        shot.Air.Facing(shot.View, SoftShape.Glow, lamp, new(2.4f), Colour, 1);
        float far = Tint.Smooth(14, 30, Vector3.Distance(shot.View.Eye, lamp)); // from close by the beacon would hide the road
        shot.Air.Ribbon(shot.View, SoftShape.Band, lamp, lamp + Up * 5, 0.2f, Colour, 0.8f * far, 0);
    }
}
