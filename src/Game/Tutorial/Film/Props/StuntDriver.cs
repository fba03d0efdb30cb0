namespace Kerbstorm;

/// <summary>
/// Keeps a car of the film on its mark, whatever its mass and engine: at a pace or at a gap to another car, and in
/// its driver's lane. A blow takes the car out of its hands.
/// </summary>
public sealed class StuntDriver : Component
{
    /// <summary>Metres a second.</summary>
    public const float Cruise = 28;

    const float Slowest = 6, UsualClosing = 12, FastestSideways = 13;
    /// <summary>Metres a second, each second.</summary>
    const float Pull = 30;
    /// <summary>Per second.</summary>
    const float ClosingRate = 2.5f, LaneRate = 5, TurningRate = 9;
    const float PirouetteSeconds = 4, PirouetteTurns = 3;

    CarController? leader;
    float pace = Cruise, gap, closing, speed;
    float pirouetteLeft;

    public bool IsKnockedOut { get; private set; }

    CarController Car => field ??= Object.Get<CarController>();
    RoutePoint Road => Car.PositioningCar.ResetPoint;

    /// <summary>For a new scene: nothing of the last one is left.</summary>
    public void TakeOver(float startSpeed)
    {
        speed = startSpeed;
        IsKnockedOut = false;
        pirouetteLeft = 0;
        Drive(Cruise);
    }

    public void Drive(float metresASecond)
    {
        leader = null;
        pace = metresASecond;
    }

    /// <param name="metresAhead">Negative: behind.</param>
    /// <param name="closingSpeed">At most so much faster or slower than the other, until the gap is right.</param>
    public void KeepGap(CarController other, float metresAhead, float closingSpeed = UsualClosing)
    {
        leader = other;
        gap = metresAhead;
        closing = closingSpeed;
    }

    /// <summary>Round and round, and on again nose first.</summary>
    public void Pirouette() => pirouetteLeft = PirouetteSeconds;

    /// <param name="kick">Metres a second: to the right of the road, up, and along it.</param>
    /// <param name="spin">Radians a second, about the same three axes.</param>
    public void KnockOut(Vector3 kick, Vector3 spin)
    {
        var along = Actor.Facing(Road.direction);
        IsKnockedOut = true;
        Car.RB.Velocity += Vector3.Transform(kick, along);
        Car.RB.AngularVelocity = Vector3.Transform(spin, along);
    }

    protected override void OnStep()
    {
        if (IsKnockedOut)
            return;
        var body = Car.RB;
        var road = Road;
        float toLane = Vector3.Dot(road.On(Car.DriftAIControlComponent!.assignedLaneType) - body.Position, road.Right);
        float sideways = Math.Clamp(toLane * LaneRate, -FastestSideways, FastestSideways);
        speed = Steering.MoveTowards(speed, WantedSpeed(), Pull * Time.Step);
        body.Velocity = (road.direction * speed + road.Right * sideways) with { Y = body.Velocity.Y };

        var heading = Vector3.Normalize(road.direction * Cruise + road.Right * sideways / 2);
        var upright = Vector3.Cross(body.Up, Vector3.UnitY) * TurningRate;
        body.AngularVelocity = upright + Vector3.UnitY * Yaw(Vector3.Cross(body.Forward, heading).Y);
    }

    float WantedSpeed()
    {
        if (leader == null)
            return pace;
        float missing = gap + leader.PositioningCar.ResetDistance - Car.PositioningCar.ResetDistance;
        float leaders = leader.Object.Get<StuntDriver>().speed;
        return Math.Max(Slowest, leaders + Math.Clamp(missing * ClosingRate, -closing, closing));
    }

    float Yaw(float offCourse)
    {
        if (pirouetteLeft <= 0)
            return offCourse * TurningRate;
        pirouetteLeft -= Time.Step;
        float swell = MathF.Sin(MathF.PI * pirouetteLeft / PirouetteSeconds) * MathF.PI / 2; // 1 on average
        return swell * PirouetteTurns * MathF.Tau / PirouetteSeconds;
    }
}
