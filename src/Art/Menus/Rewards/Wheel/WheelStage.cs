using static Kerbstorm.WheelMeshes;

namespace Kerbstorm;

/// <summary>
/// A car on a pad in the middle of twelve lit slices, seen from above. It only shows: who owns it turns the car.
/// </summary>
public sealed class WheelStage : Setting
{
    const float Pitch = 68, Distance = 46, RestField = 33.6f, GiftRadius = 5.6f;
    const float LitRise = .3f, FadeSeconds = .5f, SmokeSpeed = .55f, CarScale = 1.02f;

    static readonly Vector3 RestAim = new(0, 0, -.32f);
    static readonly (SKColor Colour, SKColor Deep) Jackpot = (Tone.Hex(0xFFC61F), Tone.Hex(0xE2560B));
    static readonly (SKColor Colour, SKColor Deep)[] Colours =
    [
        (Tone.Hex(0x2F86FF), Tone.RareDeep), (Tone.Epic, Tone.EpicDeep), (Tone.Hex(0xFF4571), Tone.Hex(0x9A1650)),
    ];

    static readonly Mesh ground = new(WheelMeshes.Ground);

    readonly Camera camera = new() { FieldOfView = RestField, Near = 20, Far = 120 };
    readonly Actor turntable;
    readonly Actor parking = new("Parking");
    readonly Model[] slices = new Model[SliceCount];
    readonly Model[] bulbs = new Model[2];
    readonly Spot[] halos = new Spot[Bulbs];
    readonly float[] lights = new float[SliceCount];
    readonly List<Particles> smoke = [];
    Vector3 aim = RestAim;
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
            camera,
            new Model(ground) { ThrowsShadow = false, Radius = 70 }, // as a Land it would cost 200 ms at every visit
            turntable = new Actor { Children = [parking, new Model(new(Arrow)) { ThrowsShadow = false, Radius = 5 }] },
        ];
        for (int i = 0; i < SliceCount; i++)
            AddSlice(i, i == jackpot ? Jackpot : Colours[i % Colours.Length]);
        for (int i = 0; i < bulbs.Length; i++)
            bulbs[i] = Add(new Model(new(BulbRing(i))) { ThrowsShadow = false, Radius = RimRadius });
        for (int i = 0; i < Bulbs; i++)
            halos[i] = Add(new Spot(SoftShape.Glow)
            {
                LocalPosition = BulbPlace(i) + new Vector3(0, .3f, -.15f),
                Size = new(.62f),
                Colour = new(1, .8f, .4f),
            });
        AimCamera();
    }

    /// <summary>Where the nose points, in degrees.</summary>
    public float Yaw { get; set; }
    /// <summary>Share of the full speed: it hurries the bulbs and makes the tyres smoke.</summary>
    public float Speed { get; set; }
    /// <summary>The slice behind the car stands up and shines.</summary>
    public bool Points { get; set; }
    /// <summary>The slice that was won: all others step back.</summary>
    public int? Won { get; private set; }

    /// <summary>How far the car has slid off the middle.</summary>
    public Vector3 Drift { get => turntable.LocalPosition; set => turntable.LocalPosition = value; }

    public int SliceBehindCar => (int)MathF.Round(((Yaw + 180) % 360 + 360) % 360 / SliceDegrees) % SliceCount;
    /// <summary>How much larger than at rest things appear.</summary>
    public float Magnification => RestField / camera.FieldOfView;

    public float LightOf(int slice) => lights[slice];
    public void Flash(int slice) => lights[slice] = 1;

    /// <summary>Where the gift of a slice belongs on the canvas.</summary>
    public Vector2 PlaceOf(int slice) =>
        camera.ToCanvas(At(slice * SliceDegrees, GiftRadius, SliceHeight + lights[slice] * LitRise)) ?? default;

    /// <summary>Puts a car on the pad, in place of the one before.</summary>
    public void Park(Model car, CarShape shape)
    {
        parking.DestroyChildren();
        parking.Add(car);
        Tween.Value(car, .5f, CarScale, .35f, size => car.LocalScale = new(size)).Ease(Ease.OutBack);
        smoke.Clear();
        foreach (int wheel in (ReadOnlySpan<int>)[2, 3])
            smoke.Add(parking.Add(TyreSmoke(shape.Hub(wheel) * CarScale)));
    }

    /// <summary>The camera comes in from further off.</summary>
    public void Approach()
    {
        aim = RestAim;
        camera.FieldOfView = RestField / .86f;
        AimCamera();
        MoveCamera(RestAim, 1, 1.75f).Ease(Ease.OutCubic);
    }

    public void StepBack() => MoveCamera(RestAim, .94f, 4);

    public void Celebrate(int slice)
    {
        Won = slice;
        MoveCamera(At(slice * SliceDegrees, GiftRadius * .42f), 1.22f, 1.5f);
    }

    public void Rest()
    {
        Won = null;
        Points = false;
        MoveCamera(RestAim, 1, .5f);
    }

    protected override void OnFrame()
    {
        turntable.LocalRotation = Turned(Yaw);
        foreach (var puffs in smoke)
            if (Speed > SmokeSpeed)
                puffs.Emit(1);
        for (int i = 0; i < SliceCount; i++)
        {
            lights[i] = Points && i == SliceBehindCar ? 1 : MathF.Max(0, lights[i] - Time.Delta / FadeSeconds);
            float rest = Won == null ? Points ? .82f : 1 : .55f;
            float lit = Won == null ? 1.5f : 1.2f + .12f * MathF.Sin((float)Time.Now * 14);
            slices[i].Colour = new(float.Lerp(rest, lit, lights[i]));
            slices[i].LocalPosition = new(0, lights[i] * LitRise, 0);
        }
        chase += Time.Delta * (Won != null ? 7 : 2 + Speed * 9);
        int on = (int)chase % 2;
        bulbs[on].Colour = Vector3.One;
        bulbs[1 - on].Colour = new(.85f, .5f, .2f);
        for (int i = 0; i < Bulbs; i++)
            halos[i].Opacity = i % 2 == on ? .9f : 0;
    }

    void AddSlice(int index, (SKColor Colour, SKColor Deep) tones) =>
        slices[index] = Add(new Model(new(() => Slice(tones.Colour, tones.Deep)))
        {
            LocalRotation = Turned(index * SliceDegrees),
            ThrowsShadow = false,
            Radius = RimRadius,
        });

    Tween MoveCamera(Vector3 goal, float magnification, float seconds) => Tween.Start(this, "camera", seconds, () =>
    {
        var from = aim;
        float field = camera.FieldOfView;
        return share =>
        {
            aim = Vector3.Lerp(from, goal, share);
            camera.FieldOfView = float.Lerp(field, RestField / magnification, share);
            AimCamera();
        };
    }).Ease(Ease.InOutCubic);

    void AimCamera()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        camera.Position = aim + new Vector3(0, sin, -cos) * Distance;
        camera.LookAt(aim);
    }

    static Quaternion Turned(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));

    static Particles TyreSmoke(Vector3 place) => new(SoftShape.Smoke)
    {
        LocalPosition = place,
        PlaysWhenShown = false,
        EmitsPerSecond = 34,
        Colour = Tint.Hex(0xF4F0FF),
        Opacity = .7f,
        Size = .35f,
        Growth = .9f,
        Life = .8f,
        Speed = -1.2f,
        Scatter = .5f,
        Rise = .8f,
    };
}
