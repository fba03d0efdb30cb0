namespace Kerbstorm;

/// <summary>Each place that the player wins or loses is heard in the moment in which it happens.</summary>
sealed class PlaceCue : Component
{
    readonly AudioSource won = RaceControls.Sound("overtake"), lost = RaceControls.Sound("overtaken");
    int place;

    protected override void OnCreated()
    {
        Object.Attach(won);
        Object.Attach(lost);
    }

    protected override void OnStarted()
    {
        var standings = GameController.Standings;
        place = standings.CarsStatistics.IndexOf(standings.PlayerStatistics) + 1;
        standings.PlayerStatistics.OnNewRating += Hear;
    }

    void Hear(int now)
    {
        int before = place;
        place = now;
        if (now != before && GameController.RaceIsStarted && !GameController.Instance.IsOverForPlayer)
            (now < before ? won : lost).Play();
    }
}
