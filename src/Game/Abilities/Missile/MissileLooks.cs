using static Kerbstorm.BoosterMeshes;

namespace Kerbstorm;

/// <summary>What a missile looks and sounds like until it goes off.</summary>
static class MissileLooks
{
    /// <summary>A toy rocket, pointing forward.</summary>
    public static readonly Mesh Mesh = Shape(mesh =>
    {
        mesh.Ink(Red, 0.6f).Tube(new(0, 0, -1.1f), new(0, 0, 0.6f), 0.24f, 0.3f, 12);
        mesh.Ink(White, 0.6f).Tube(new(0, 0, 0.6f), new(0, 0, 1.4f), 0.3f, 0, 12, caps: false);
        mesh.Tube(new(0, 0, -0.2f), new(0, 0, 0.05f), 0.29f, 0.3f, 12, caps: false);
        mesh.Ink(Dark).Tube(new(0, 0, -1.3f), new(0, 0, -1.1f), 0.18f, 0.23f, 10);
        mesh.Ink(Red, 0.4f);
        for (int fin = 0; fin < 4; fin++)
        {
            mesh.Place = Matrix4x4.CreateRotationZ((fin + 0.5f) * MathF.PI / 2);
            mesh.Box(new(0, 0.45f, -0.8f), new(0.06f, 0.5f, 0.6f), taperZ: 0.5f);
        }
    });

    public static Particles Smoke() => BoosterLooks.Effect("missile_launch", new(SoftShape.Smoke)
    {
        LocalPosition = new(0, 0, -2),
        Extent = new(0.05f, 0.05f, 0.7f),
        Opacity = 0.8f,
        Loops = true,
        Rate = 130,
        Size = 0.2f,
        Growth = 0.9f,
        Life = 0.7f,
        Scatter = 0.7f,
        Rise = 1,
    });
}

/// <summary>The flame behind a missile, and its light on the road.</summary>
public class MissileFlame : Soft
{
    protected override void Draw(Shot shot)
    {
        Vector3 nozzle = Position, reach = -Forward * (1 + 0.4f * Noise.Hash((int)(Time.Now * 40), 1)), fire = Tint.Hex(0xFF7A1F);
        shot.Air.Ribbon(shot.View, SoftShape.Flame, nozzle, nozzle + reach * 2.2f, 0.45f, fire, 0.9f, 0.3f);
        shot.Air.Facing(shot.View, SoftShape.Glow, nozzle, new(1.3f), fire, 1);
        shot.Ground.Add(SoftShape.Glow, nozzle - Vector3.UnitY * 0.9f, Right * 1.8f, Forward * 3, fire, 0.8f);
    }
}
