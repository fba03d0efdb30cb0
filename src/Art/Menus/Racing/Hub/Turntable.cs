namespace Kerbstorm;

/// <summary>A car in three dimensions that turns slowly on the kerbed stage.</summary>
public sealed class Turntable : Element
{
    const float DegreesPerSecond = 16;
    static readonly Vector2 PictureSize = new(640, 408); // no wider than the longest car: its pixels are most of a frame's cost

    readonly CameraPicture view = new();
    readonly Actor table = new("Turntable");
    float angle = 116;

    public Turntable(Model? car = null)
    {
        var eye = new Vector3(0, 2.7f, -10.5f);
        var camera = new Camera
        {
            Picture = view,
            FieldOfView = 20.2f,
            Position = eye,
            Rotation = Actor.Facing(new Vector3(0, .55f, 0) - eye),
        };
        var light = new Surroundings
        {
            ShowsSky = false,
            FogDensity = 0,
            Vignette = 0,
            SunDirection = Vector3.Normalize(new(-.7f, .62f, -.3f)),
            Zenith = new(.1f, .1f, .5f),
            Horizon = new(.95f, .6f, .6f),
            SkyLight = new(.58f, .58f, .84f),
            GroundLight = new(.2f, .2f, .38f),
        };
        if (car != null)
            Show(car);
        Size = new(720, 440);
        Children =
        [
            new KerbedDais { Bottom = 12, Size = new(650, 190) },
            new Image(view) { Bottom = -18, Size = PictureSize },
            new Setting { Surroundings = light, Children = [table, camera] },
        ];
    }

    public void Show(Model car)
    {
        table.StopRoutines();
        if (table.Children is [])
            table.Add(car);
        else
            table.Run(Exchange(car));
    }

    protected override void OnShown() => view.Expect(PictureSize);

    protected override void OnFrame()
    {
        angle = (angle + DegreesPerSecond * Time.RealDelta) % 360;
        table.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angle));
    }

    /// <summary>As soon as its model is built. Until then the one before it stays, and no frame waits.</summary>
    IEnumerator<Wait> Exchange(Model car)
    {
        if (Device.HasWindow && !car.IsPrepared)
            yield return car.UntilPrepared();
        table.DestroyChildren();
        table.Add(car);
    }
}
