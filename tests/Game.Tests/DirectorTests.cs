namespace Tests;

public class DirectorTests : RaceTest
{
    [Fact]
    public void SixCarsRaceFromTheGridToTheRanking()
    {
        Start(Quiet with { Laps = 1 });
        PlayUntil(() => Standings.TrueForAll(racer => racer.IsFinished));
    }
}
