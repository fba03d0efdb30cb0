namespace Kerbstorm;

/// <summary>A car that can come apart: its body, and wheels and panels that lie hidden until they are scattered.</summary>
public sealed class CarWreck : Actor
{
    const int Wheels = 4, Panels = 10;
    /// <summary>Steps of this many radians never meet again on the circle.</summary>
    const float GoldenAngle = 2.4f;
    /// <summary>The wheels are part of the body's mesh: they are gone when they are moved out of sight.</summary>
    const float FarBelow = -5000;
    static readonly Vector3 Soot = new(.55f, .45f, .45f);

    static readonly Mesh wheel = BoosterMeshes.Shape(mesh =>
    {
        mesh.Ink(0x23252E).Tube(new(0, -.16f, 0), new(0, .16f, 0), .4f, .4f, 14);
        mesh.Ink(0xF5A31B, .6f).Tube(new(0, -.18f, 0), new(0, .18f, 0), .24f, .24f, 10);
    });
    static readonly Mesh panel = BoosterMeshes.Shape(mesh =>
        mesh.Ink(0xFFFFFF, .6f).Box(default, new(.9f, .12f, .6f), taperX: .6f));

    public readonly CarBodyModel Body;

    readonly Particles fire = Fire();
    readonly List<Model> parts = [];

    public CarWreck(CarPreset car)
    {
        Children = [Body = CarBodyModel.Of(car), fire];
        var paint = Tint.Hex((uint)car.carSkins[0].skin.Main);
        for (int i = 0; i < Wheels + Panels; i++)
            parts.Add(Add(new Model(i < Wheels ? wheel : panel)
            {
                Active = false,
                Radius = 1,
                Colour = i < Wheels ? Vector3.One : paint,
            }));
    }

    public void Burn()
    {
        Body.Colour = Soot;
        Body.DestroyChildren(); // its dark on the road would fly along
        for (int i = 0; i < Wheels; i++)
            Body.Wheels[i].Lift = FarBelow;
        fire.Active = true;
    }

    /// <summary>The parts fly in all directions, the fastest so many metres.</summary>
    public void Scatter(float metres) => Spread(metres, (i, way) => way * MathF.Sin(i * 1.7f) * .6f + 1);

    /// <summary>As it all lies afterwards.</summary>
    public void LieAround(float metres)
    {
        Spread(metres, (_, _) => .17f);
        foreach (var (i, part) in parts.Index())
            part.LocalRotation = Quaternion.CreateFromYawPitchRoll(i, .15f, 0);
    }

    void Spread(float metres, Func<int, float, float> heightOf)
    {
        foreach (var (i, part) in parts.Index())
        {
            float way = 1.2f + metres * (.35f + .65f * Noise.Hash(i, 1)), angle = i * GoldenAngle;
            part.Active = true;
            part.LocalPosition = new(MathF.Sin(angle) * way, heightOf(i, way), MathF.Cos(angle) * way);
            part.LocalRotation = Quaternion.CreateFromYawPitchRoll(angle, way * 1.5f, way);
        }
    }

    static Particles Fire() => new(SoftShape.Flame)
    {
        Active = false,
        Colour = Tint.Hex(0xFF6A14),
        LocalPosition = new(0, .9f, 0),
        Extent = new(.6f, .2f, 1.2f),
        Loops = true,
        Rate = 60,
        Size = .55f,
        Growth = -.4f,
        Life = .7f,
        Scatter = .6f,
        Rise = 6,
        Children =
        [
            new Particles(SoftShape.Smoke)
            {
                PlaysWhenShown = false,
                Colour = Tint.Hex(0x3C3A42),
                LocalPosition = new(0, 1, 0),
                Opacity = .55f,
                Loops = true,
                Rate = 14,
                Size = .5f, Growth = .7f, Life = 2.2f, Scatter = .6f, Rise = 4,
            },
        ],
    };
}
