namespace Kerbstorm;

/// <summary>
/// Keeps the cars of the first race near each other, so that a booster has somebody to show its effect on. It only
/// holds back whoever is ahead of their mark; the lent car would otherwise be out of everybody's sight in seconds.
/// </summary>
sealed class Formation : Component
{
    /// <summary>Metres a second, each second.</summary>
    const float BrakingPerMetre = 1, HardestBraking = 6;
    /// <summary>A car counts as being where it will be in so many seconds, or it would swing about its mark.</summary>
    const float Foresight = 1.2f;
    /// <summary>Metres a second. Slower cars are held back less, so that they get away from the grid.</summary>
    const float Slow = 12;

    (CarController Car, float Metres)[] marks = [];

    /// <param name="gaps">How far each rival is to be ahead of the player's car. Negative: behind.</param>
    public void Keep(params (CarController Car, float Metres)[] gaps) => marks = [(GameController.PlayerCar, 0), .. gaps];

    public void Release()
    {
        foreach (var mark in marks)
            HoldBack(mark.Car, 0);
        marks = [];
    }

    protected override void OnStep()
    {
        float last = float.MaxValue;
        foreach (var mark in marks)
            last = Math.Min(last, Progress(mark));
        foreach (var mark in marks)
            HoldBack(mark.Car, Math.Min(BrakingPerMetre * (Progress(mark) - last), HardestBraking));
    }

    static void HoldBack(CarController car, float braking) =>
        car.DriftAIControlComponent!.DragMultiplier =
            1 + braking / (DriftAIControl.RollingDrag * Math.Max(car.CurrentSpeed, Slow));

    static float Progress((CarController Car, float Metres) mark) =>
        mark.Car.PositioningCar.ResetDistance + mark.Car.CurrentSpeed * Foresight - mark.Metres;
}
