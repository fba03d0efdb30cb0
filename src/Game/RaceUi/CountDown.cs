namespace Kerbstorm;

/// <summary>Counts down to the start.</summary>
public class CountDown : Element
{
    static CountDown() => Statics.EmptiedBy(() => RaceStarted = null);

    public static event Action? RaceStarted;

    /// <summary>The end of the countdown: the cars are released.</summary>
    public static void StartRace()
    {
        GameController.Instance.stopDepartureBar = true;
        GameController.Instance.CountDownCompleted = true;
        RaceStarted?.Invoke();
    }
}
