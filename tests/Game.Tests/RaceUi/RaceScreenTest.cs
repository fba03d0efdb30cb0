namespace Tests;

/// <summary>For tests that play a race through its screen.</summary>
public abstract class RaceScreenTest : RaceTest
{
    protected static QuickRace OnScreen => Quiet with { Screen = true, Cars = 3 };

    protected static GameUiController Ui => GameUiController.Instance!;
    protected static RaceRatingOfPlayersUI List => Ui.racePanelUI.standings;
    protected static CarStatistic Own => GameController.Standings.PlayerStatistics;

    protected static void Press(params Key[] keys)
    {
        foreach (var key in keys)
            Keyboard.Press(key);
        Host.Advance(0);
    }

    protected static void Tap(Element element)
    {
        Pointer.Tap(element);
        Host.Advance(0);
    }

    /// <summary>Saves driving there: the car goes on from that many metres into the race, in one of the three lanes.</summary>
    protected static void Put(CarController car, float metres, int lane = 0)
    {
        var point = PositioningCar.Circuit.GetRoutePoint(metres);
        var aside = point.Right * lane * WaypointCircuit.LaneDistance;
        car.ResetPhysicsAndTransform(point.position + aside + Vector3.UnitY * .2f, Actor.Facing(point.direction), 25);
        car.PositioningCar.LandAt(metres, point);
    }
}
