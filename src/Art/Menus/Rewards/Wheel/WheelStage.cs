using static Kerbstorm.WheelMeshes;

namespace Kerbstorm;

/// <summary>
/// A car on a pad in the middle of twelve lit slices, seen from above. It only shows: who owns it turns the car.
/// </summary>
public sealed class WheelStage : Setting
{
    const float SmokeSpeed = .55f;

    static readonly Mesh ground = new(WheelMeshes.Ground);

    public readonly SpinCamera spinCamera = new();
    public readonly SpinPopulate spinPopulate;
    public readonly SpinCar spinCar = new();

    readonly Actor turntable;
    readonly Model[] bulbs = new Model[2];
    readonly Spot[] halos = new Spot[Bulbs];
    float chase;

    /// <param name="jackpot">The slice that is golden.</param>
    public WheelStage(int jackpot)
    {
        Surroundings = new()
        {
            FogDensity = 0,
            Vignette = .2f,
            SunDirection = Vector3.Normalize(new(-.4f, .85f, -.3f)),
            SunLight = new(.86f, .8f, .7f),
            SkyLight = new(.56f, .59f, .68f),
            GroundLight = new(.4f, .3f, .5f),
        };
        Children =
        [
            spinCamera,
            new Model(ground) { ThrowsShadow = false, Radius = 70 }, // as a Land it would cost 200 ms at every visit
            turntable = new Actor { Children = [spinCar, new Model(new(Arrow)) { ThrowsShadow = false, Radius = 5 }] },
            spinPopulate = new(jackpot),
        ];
        for (int i = 0; i < bulbs.Length; i++)
            bulbs[i] = Add(new Model(new(BulbRing(i))) { ThrowsShadow = false, Radius = RimRadius });
        for (int i = 0; i < Bulbs; i++)
            halos[i] = Add(new Spot(SoftShape.Glow)
            {
                LocalPosition = BulbPlace(i) + new Vector3(0, .3f, -.15f),
                Size = new(.62f),
                Colour = new(1, .8f, .4f),
            });
    }

    /// <summary>Where the nose points, in degrees.</summary>
    public float Yaw { get; set; }
    /// <summary>Share of the full speed: it hurries the bulbs and makes the tyres smoke.</summary>
    public float Speed { get; set; }
    /// <summary>The bulbs race round.</summary>
    public bool Cheers { get; set; }

    /// <summary>How far the car has slid off the middle.</summary>
    public Vector3 Drift { get => turntable.LocalPosition; set => turntable.LocalPosition = value; }

    public SpinRewardGroup SliceBehindCar =>
        spinPopulate.spinRewardGroups[(int)MathF.Round(((Yaw + 180) % 360 + 360) % 360 / SliceDegrees) % SliceCount];

    protected override void OnFrame()
    {
        turntable.LocalRotation = Turned(Yaw);
        spinCar.Skids = Speed > SmokeSpeed;
        chase = (chase + Time.Delta * (Cheers ? 7 : 2 + Speed * 9)) % 2;
        int on = (int)chase;
        bulbs[on].Colour = Vector3.One;
        bulbs[1 - on].Colour = new(.85f, .5f, .2f);
        for (int i = 0; i < Bulbs; i++)
            halos[i].Opacity = i % 2 == on ? .9f : 0;
    }
}
