namespace Kerbstorm;

public class MasterAgent : OpponentBoosterAgent
{
    public const int PerfectLaunchChance = 90;
    public override void Update() => throw new NotImplementedException();
    public override void HandleRaceStarted() => throw new NotImplementedException();
}
