namespace Kerbstorm;

/// <summary>Tells what a car's place in the race means for its rage and combo.</summary>
public class OrderObserver
{
    const float LoopSeconds = 2;

    public CarAbilityController carAbilityController = null!;
    public bool startAtLastPos;
    /// <summary>The car's place, 1 in front.</summary>
    public int rating;
    public Action? OnLastPosition;
    public Action? OnNotLastPosition;
    /// <summary>Every two seconds in the lead.</summary>
    public Action? OnOrderFirstInSecond;
    public Action? OnPositionUp;
    /// <summary>Every two seconds at one place between first and last.</summary>
    public Action? OnOrderMiddleForTwoSecond;
    public bool firstPassed;

    Routine? middleLoop, leadingLoop;
    CarStatistic statistic = null!;

    public void Set()
    {
        statistic = carAbilityController.Statistic;
        statistic.OnNewRating += HandleNewRating;
    }

    public void SetStartedPole(int place) => rating = place;

    /// <summary>Told after every change in the order of the race, also when this car has kept its place.</summary>
    public void HandleNewRating(int place)
    {
        (int old, rating) = (rating, place);

        var eliminated = GameController.Instance.eliminatedCars;
        bool isLast = false;
        if (!eliminated.Contains(statistic))
        {
            isLast = place == carAbilityController.Standings.Count(car => !eliminated.Contains(car));
            (isLast ? OnLastPosition : OnNotLastPosition)?.Invoke();
        }
        if (place < old) OnPositionUp?.Invoke();

        if (place != 1) StopLoop(ref leadingLoop);
        else if (old != 1 || !firstPassed)
        {
            firstPassed = true;
            RestartLoop(ref leadingLoop, () => OnOrderFirstInSecond?.Invoke());
        }

        if (isLast || place == 1) StopLoop(ref middleLoop);
        else if (place != old) RestartLoop(ref middleLoop, () => OnOrderMiddleForTwoSecond?.Invoke());
    }

    static void RestartLoop(ref Routine? host, Action step)
    {
        StopLoop(ref host);
        host = Routine.GetRoutine();
        host.Run(host.LoopRoutine(step, LoopSeconds));
    }

    static void StopLoop(ref Routine? host)
    {
        host?.Object.Destroy();
        host = null;
    }
}
