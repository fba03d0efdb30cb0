namespace Kerbstorm;

partial class GameController
{
    public void HandleRacerFinishedLap(CarStatistic finisher) => throw new NotImplementedException();
    public void DiscremenateRacer(CarStatistic racer, bool evaluateElimination) => throw new NotImplementedException();
    public void CarEliminated(CarStatistic racer) => throw new NotImplementedException();
    public void EvaluateElimination() => throw new NotImplementedException();
    public void PlayerWonElimination(CarStatistic player) => throw new NotImplementedException();
    public void PlayerCarEliminated() => throw new NotImplementedException();
}
