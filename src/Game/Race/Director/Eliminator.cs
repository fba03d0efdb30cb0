namespace Kerbstorm;

/// <summary>Takes the last car out of the race each time the one before it crosses the finish line.</summary>
public class Eliminator : Component
{
    public List<CarStatistic> CarStatistics = [];
    /// <summary>Those not yet out.</summary>
    public List<CarStatistic> CarsInRace = [];
    public int totalLapCount;

    public RaceEntity? RaceEntity => GameController.RaceEntity as RaceEntity;

    protected override void OnStarted()
    {
        totalLapCount = WorldLoading.LapsCount;
        CarStatistics = GameController.Standings.CarsStatistics;
        CarsInRace = [.. CarStatistics];
        foreach (var racer in CarStatistics)
            racer.PositioningCar.OnCrossedFinishLine += HandleCrossedFinishLine;
    }

    public void HandleCrossedFinishLine(CarController car)
    {
        var racing = CarStatistic.ByProgress(GameController.Standings.CarsStatistics.Intersect(CarsInRace));
        if (racing is [.., var secondToLast, var last] && secondToLast.Car == car)
            EliminateRacer(last.Car);
    }

    public void EliminateRacer(CarController car)
    {
        CarsInRace.RemoveAll(racer => racer.Car == car);
        if (!car.IsPlayer)
            car.StopCar();
        car.PositioningCar.ForceFinish();
    }
}
