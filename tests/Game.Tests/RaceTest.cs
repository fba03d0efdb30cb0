namespace Tests;

/// <summary>For tests that need a running race: <c>Start(Quiet with { Cars = 2 })</c>.</summary>
public abstract class RaceTest : GameTest
{
    /// <summary>Equal cars without boosters on the first track, the player in front.</summary>
    protected static QuickRace Quiet => new() { Layout = 1, PlayerCar = "s_23", Pole = 1, EqualCars = true, Boosters = [], OpponentBoosters = [] };

    protected static GameController Director => GameController.Instance;
    protected static CarController Player => GameController.PlayerCar;
    protected static List<CarController> Cars => GameController.AllCars;
    /// <summary>The leader first.</summary>
    protected static List<CarStatistic> Standings => GameController.Standings.CarsStatistics;

    /// <summary>The cars stand on the grid; the countdown has not begun.</summary>
    protected static void Load(QuickRace race)
    {
        race.Load();
        Host.Advance(0);
    }

    /// <summary>The cars have just been released, or that long ago.</summary>
    protected static void Start(QuickRace race, float secondsAfterStart = 0) => race.Run(secondsAfterStart);

    /// <summary>Fails when it does not happen within that many seconds.</summary>
    protected static void PlayUntil(Func<bool> happened, float atMost = 200)
    {
        for (double end = Time.RealNow + atMost; !happened(); Host.Advance(0))
            Assert.True(Time.RealNow < end, $"It did not happen within {atMost} s.");
    }
}
