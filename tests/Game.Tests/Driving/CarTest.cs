namespace Tests;

/// <summary>For tests that put cars somewhere on the road and watch them.</summary>
public abstract class CarTest : RaceTest
{
    /// <summary>Its first 400 m are straight.</summary>
    protected static QuickRace Runway => Quiet with { Track = "DragTrack", Laps = 1 };

    protected static DriftAIControl DriverOf(CarController car) => car.DriftAIControlComponent!;
    protected static float OffsetOf(LaneType lane) => (lane - LaneType.Center) * WaypointCircuit.LaneDistance;

    /// <summary>Metres to the right of the road's middle.</summary>
    protected static float SideOf(CarController car) => car.PositioningCar.ResetPoint.SideOf(car.RB.Position);

    /// <summary>Starts the race and plays until every car has crossed the line, and may be put anywhere.</summary>
    protected static void CrossTheLine(QuickRace race)
    {
        Start(race);
        PlayUntil(() => Cars.TrueForAll(car => car.PositioningCar.HasStarted));
    }

    protected static void Put(CarController car, float distance, LaneType lane, float speed)
    {
        var point = PositioningCar.Circuit.GetRoutePoint(distance);
        car.PositioningCar.SetSafeProgressDistance(distance);
        car.PositioningCar.ProgressPoint = car.PositioningCar.ResetPoint = point;
        DriverOf(car).assignedLaneType = lane;
        car.ResetPhysicsAndTransform(point.On(lane), Actor.Facing(point.direction), speed);
    }

    /// <summary>The greatest value in any frame of that time.</summary>
    protected static float MostOf(Func<float> value, float seconds)
    {
        float most = float.MinValue;
        for (double end = Time.Now + seconds; Time.Now < end; most = Math.Max(most, value()))
            Host.Advance(0);
        return most;
    }
}
