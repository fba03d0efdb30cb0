namespace Kerbstorm;

public class NormalAgent : OpponentBoosterAgent
{
    public const int PerfectLaunchChance = 75;
    public override void Update() => throw new NotImplementedException();
    public override void HandleRaceStarted() => throw new NotImplementedException();
}
