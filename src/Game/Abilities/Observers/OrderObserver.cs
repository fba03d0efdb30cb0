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

    Sequence? middleLoop, leadingLoop;
    Routine host = null!;
    CarStatistic statistic = null!;

    public void Set()
    {
        statistic = carAbilityController.Statistic;
        host = Routine.GetRoutine();
        statistic.OnNewRating += HandleNewRating;
    }

    public void SetStartedPole(int place) => rating = place;

    /// <summary>Told after every change in the order of the race, also when this car has kept its place.</summary>
    public void HandleNewRating(int place)
    {
        int old = rating;
        rating = place;

        var eliminated = GameController.Instance.eliminatedCars;
        bool isLast = false;
        if (!eliminated.Contains(statistic))
        {
            isLast = place == carAbilityController.Standings.Count - eliminated.Count;
            (isLast ? OnLastPosition : OnNotLastPosition)?.Invoke();
        }
        if (place < old)
            OnPositionUp?.Invoke();

        if (place != 1)
            leadingLoop?.Stop();
        else if (old != 1 || !firstPassed)
        {
            firstPassed = true;
            host.Restart(ref leadingLoop, host.LoopRoutine(() => OnOrderFirstInSecond?.Invoke(), LoopSeconds));
        }

        if (isLast || place == 1)
            middleLoop?.Stop();
        else if (place != old)
            host.Restart(ref middleLoop, host.LoopRoutine(() => OnOrderMiddleForTwoSecond?.Invoke(), LoopSeconds));
    }
}
