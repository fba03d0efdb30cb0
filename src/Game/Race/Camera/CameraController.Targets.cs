namespace Kerbstorm;

// Which car is followed.
partial class CameraController
{
    CarController? targetController;
    bool hasReturned;

    /// <summary>The car that it comes back to when all are in. None: it stays with the last one.</summary>
    public Actor? Home { get; set; }

    public void SetNewTargetCar(Actor car)
    {
        ZoomOut(WidestFieldOfView);
        subscribe = false;
        follow = true;
        if (targetController.IsAlive())
        {
            targetController.PositioningCar.OnFinishRaceAction -= OnRaceFinished;
            targetController.CarSoundController?.SetCarSoundStates(false);
        }
        Aim(car);
        targetController?.PositioningCar.OnFinishRaceAction += OnRaceFinished;
    }

    /// <summary>The followed car has finished.</summary>
    public void OnRaceFinished()
    {
        if (!otherPlayersFollow)
            follow &= !GameController.PlayerCar.PositioningCar.IsFinished;
        else if (passOtherCarsActivated)
            follow = false;
        else
            TargetCar = null;
    }

    /// <summary>In a moment, goes on to the best car that is still racing.</summary>
    public void PassOtherCars()
    {
        passOtherCarsActivated = true;
        After(PassOnSeconds, Check);
    }

    public void Check()
    {
        if (hasReturned || GameController.RaceEntity is not RaceEntity { CarsStatistics: { Count: > 0 } cars })
            return;
        // A car that was put out of the race is no longer there to be seen.
        var next = CarStatistic.ByProgress(cars).FirstOrDefault(car => !car.IsFinished && car.Car.Object.IsShown);
        foreach (var car in cars)
            car.Car.CarSoundController?.SetCarSoundStates(false);
        if (next != null)
            PassOnTo(next);
        else if (Home != null)
            ComeHome();
        else
        {
            Aim(cars.MaxBy(car => car.TotalRaceTime)!.Car.Actor);
            follow = false;
        }
    }

    /// <summary>And stays there, whatever still races.</summary>
    public void ComeHome()
    {
        if (hasReturned || Home == null)
            return;
        hasReturned = true;
        SetNewTargetCar(Home);
    }

    void PassOnTo(CarStatistic next)
    {
        otherPlayersFollow = true;
        next.PositioningCar.OnFinishRaceAction -= PassOtherCars;
        next.PositioningCar.OnFinishRaceAction += PassOtherCars;
        SetNewTargetCar(next.Car.Actor);
    }

    void Aim(Actor car)
    {
        targetController?.CollisionAction -= Jolt;
        TargetCar = car;
        targetWas = car.Position;
        targetController = car.Below<CarController>();
        targetController?.CollisionAction += Jolt;
        targetTurbo = car.Below<TurboVisualManager>();
        targetController?.CarSoundController?.SetCarSoundStates(true);
    }
}
