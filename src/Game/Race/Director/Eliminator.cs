namespace Kerbstorm;

/// <summary>Takes the last car out of the race each time the one before it crosses the finish line.</summary>
public class Eliminator : Component
{
    public List<CarStatistic> CarStatistics = [];
    /// <summary>Those not yet out.</summary>
    public List<CarStatistic> CarsInRace = [];
    public int totalLapCount;

    public RaceEntity? RaceEntity => GameController.RaceEntity as RaceEntity;

    public void HandleCrossedFinishLine(CarController car) => throw new NotImplementedException();
    public void EliminateRacer(CarController car) => throw new NotImplementedException();
}
