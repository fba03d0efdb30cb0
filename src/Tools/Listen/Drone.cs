namespace Tools;

/// <summary>Measures how much of a race the player's engine spends on one note: stretches of four seconds and more within a semitone.</summary>
sealed class Drone
{
    const double Stretch = 4; // seconds
    static readonly double semitone = Math.Pow(2, 1 / 12.0);

    readonly Queue<(double At, double Revs)> recent = [];
    double drivenSeconds, levelSeconds, levelUntil;

    /// <summary>0 to 1.</summary>
    public double Share => drivenSeconds == 0 ? 0 : levelSeconds / drivenSeconds;

    /// <summary>Told in every frame. While the race stands still, so does its clock.</summary>
    public void Listen()
    {
        if (!GameController.IsRacing || GameController.Instance.IsOverForPlayer)
        {
            recent.Clear();
            return;
        }
        if (GameController.InPause)
            return;
        drivenSeconds += Time.RealDelta;
        recent.Enqueue((drivenSeconds, GameController.PlayerCar.Object.Below<EngineSynthesiser>()!.HeardRpm));
        while (recent.Peek().At < drivenSeconds - Stretch)
            recent.Dequeue();
        double from = recent.Peek().At;
        if (drivenSeconds - from < Stretch - 2 * Time.RealDelta || recent.Max(one => one.Revs) > recent.Min(one => one.Revs) * semitone)
            return;
        levelSeconds += drivenSeconds - Math.Max(levelUntil, from);
        levelUntil = drivenSeconds;
    }
}
