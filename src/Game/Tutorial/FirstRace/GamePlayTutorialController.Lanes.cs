namespace Kerbstorm;

/// <summary>Where the cars of the first race drive, so that each booster shows what it does.</summary>
partial class GamePlayTutorialController
{
    /// <summary>Seconds from the sleep prompt in which the player is to get by.</summary>
    const float Overtaking = 3.5f;

    Formation formation => field ??= Object.Attach(new Formation());
    static CarController Guide => RivalFromPole(1);
    static CarController Chaser => RivalFromPole(3);

    /// <summary>The guide just ahead, the other rival alongside: in the picture and in the wave's reach.</summary>
    IEnumerator<Wait> LineUpForSleep()
    {
        formation.Keep((Guide, 11), (Chaser, -1));
        yield return Wait.Until(() => PlayerCar.DriftAIControlComponent!.departure);
        Steer(PlayerCar, LaneType.Center);
        yield return Wait.Until(() => Director.AbilitiesActivated);
        Steer(Guide, LaneType.Center); // the player is going to pass on the left
    }

    /// <summary>
    /// After these seconds the player leads, with the chaser next in the same lane. Oil does nothing to the
    /// guide's car.
    /// </summary>
    IEnumerator<Wait> LineUpForSlick(float seconds)
    {
        double end = Time.Now + seconds;
        formation.Release();
        yield return Overtaking;
        formation.Keep((Chaser, -32), (Guide, -42));
        yield return Wait.Until(() => IsLeftBehind(Guide) && IsLeftBehind(Chaser) || Time.Now >= end);
        Steer(PlayerCar, LaneType.Right);
        Steer(Chaser, LaneType.Right);
        Steer(Guide, LaneType.Left);
        yield return Wait.Until(() => Time.Now >= end);
        formation.Release();
    }

    /// <summary>The rivals close up, for the turbo to have somebody to pass.</summary>
    void LineUpForTurbo()
    {
        var rivals = CarsInOrder().FindAll(car => car != PlayerCar);
        formation.Keep((rivals[0], 13), (rivals[1], -4));
    }

    /// <summary>Far enough for the two to swap lanes without touching.</summary>
    static bool IsLeftBehind(CarController rival) =>
        PlayerCar.PositioningCar.ResetDistance - rival.PositioningCar.ResetDistance > 12;

    static CarController RivalFromPole(int pole) =>
        GameController.AllCars.First(car => GameController.RacerOf(car).pollPosition == pole);

    static void PassAIPlayer()
    {
        var order = CarsInOrder();
        Steer(order[1], LaneType.Left);
        Steer(order[2], LaneType.Right);
    }

    static void OilBackPlayer()
    {
        var order = CarsInOrder();
        Steer(PlayerCar, LaneType.Right);
        Steer(order[1], LaneType.Left);
        Steer(order[2], LaneType.Center);
    }

    static void PassBackPlayer()
    {
        Steer(PlayerCar, LaneType.Left);
        Steer(CarsInOrder()[1], LaneType.Right);
    }

    static void PassNextPlayer()
    {
        Steer(PlayerCar, LaneType.Left);
        Steer(CarsInOrder().First(car => car != PlayerCar), LaneType.Right);
    }

    static List<CarController> CarsInOrder() =>
    [
        .. GameController.Standings.CarsStatistics
            .OrderByDescending(racer => racer.PositioningCar.GetSafeResetDistance())
            .Select(racer => racer.Car),
    ];

    static void Steer(CarController car, LaneType lane) => car.DriftAIControlComponent!.assignedLaneType = lane;
}
