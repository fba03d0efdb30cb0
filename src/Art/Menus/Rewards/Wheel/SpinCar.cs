namespace Kerbstorm;

/// <summary>The car on the wheel's pad, with the smoke and the marks of its rear tyres.</summary>
public sealed class SpinCar : Actor
{
    const float CarScale = 1.02f, MarkHeight = .03f;

    readonly List<Particles> smoke = [];
    readonly List<Trail> trails = [];

    public bool Skids
    {
        get;
        set
        {
            field = value;
            foreach (var trail in trails)
                trail.Grows = value;
        }
    }

    /// <summary>In place of the one before.</summary>
    public void Park(Model car, CarShape shape)
    {
        StopRoutines();
        DestroyChildren();
        smoke.Clear();
        trails.Clear();
        car.Active = false;
        Add(car);
        Run(Arrive(car));
        foreach (int wheel in (ReadOnlySpan<int>)[2, 3])
        {
            smoke.Add(Add(TyreSmoke(shape.Hub(wheel) * CarScale)));
            trails.Add(Add(TyreMark(shape.Hub(wheel) * CarScale)));
        }
        Reset();
    }

    public void Reset()
    {
        Skids = false;
        foreach (var trail in trails)
            trail.Clear();
    }

    protected override void OnFrame()
    {
        if (!Skids)
            return;
        foreach (var puffs in smoke)
            puffs.Emit(1);
    }

    /// <summary>As soon as its model is built: the first frame of the wheel has enough to do.</summary>
    static IEnumerator<Wait> Arrive(Model car)
    {
        if (Device.HasWindow)
            yield return car.UntilPrepared();
        car.Active = true;
        Tween.Value(car, .5f, CarScale, .35f, size => car.LocalScale = new(size)).Ease(Ease.OutBack);
    }

    /// <summary>The tyre slides sideways, so its mark lies across it.</summary>
    static Trail TyreMark(Vector3 hub) => new()
    {
        LocalPosition = hub with { Y = MarkHeight },
        LocalRotation = WheelMeshes.Turned(90),
        Colour = Tint.Hex(0x0B1032),
        Opacity = .35f,
        Seconds = 3,
    };

    static Particles TyreSmoke(Vector3 hub) => new(SoftShape.Smoke)
    {
        LocalPosition = hub,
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
