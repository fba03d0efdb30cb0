namespace Kerbstorm;

/// <summary>
/// Turns the metres between two cars into seconds. Each metre counts as long as it would have taken the second fastest car
/// when the race first came there. So a gap shrinks as soon as the leader stands, and grows as soon as it fires a turbo.
/// </summary>
sealed class RacePace
{
    const float Slowest = 20; // metres a second, also when nearly all cars stand

    /// <summary>From the line to each metre.</summary>
    readonly List<float> seconds = [0];

    public void Follow(List<CarStatistic> racers)
    {
        float front = 0, fastest = 0, secondFastest = Slowest;
        foreach (var racer in racers)
        {
            float speed = racer.Car.CurrentSpeed;
            secondFastest = Math.Max(secondFastest, Math.Min(speed, fastest));
            fastest = Math.Max(fastest, speed);
            front = Math.Max(front, racer.PositioningCar.DrivenDistance);
        }
        if (seconds.Count == 1)
            seconds.EnsureCapacity((int)PositioningCar.LapLength * PositioningSystem.LapsCount + 100); // a running race allocates nothing
        while (seconds.Count < front + 2)
            seconds.Add(seconds[^1] + 1 / secondFastest);
    }

    public float SecondsBetween(CarStatistic leader, CarStatistic racer) => SecondsTo(leader) - SecondsTo(racer);

    float SecondsTo(CarStatistic racer)
    {
        float way = Math.Max(0, racer.PositioningCar.DrivenDistance);
        int metre = (int)way;
        return float.Lerp(seconds[metre], seconds[metre + 1], way - metre);
    }
}
