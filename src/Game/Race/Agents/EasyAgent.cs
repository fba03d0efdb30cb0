namespace Kerbstorm;

public class EasyAgent : OpponentBoosterAgent
{
    public const int PerfectLaunchChance = 60;
    public override void Update() => throw new NotImplementedException();
    public override void HandleRaceStarted() => throw new NotImplementedException();
}
