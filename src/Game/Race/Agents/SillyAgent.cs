namespace Kerbstorm;

public class SillyAgent : OpponentBoosterAgent
{
    public const int PerfectLaunchChance = 45;
    public override void Update() => throw new NotImplementedException();
    public override void HandleRaceStarted() => throw new NotImplementedException();
}
