namespace Kerbstorm;

/// <summary>Tells what a car's place in the race means for its rage and combo.</summary>
public class OrderObserver
{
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

    public void Set() => throw new NotImplementedException();
    public void SetStartedPole(int place) => rating = place;
    public void HandleNewRating(int place) => throw new NotImplementedException();
}
