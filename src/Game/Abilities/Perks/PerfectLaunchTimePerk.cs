namespace Kerbstorm;

public class PerfectLaunchTimePerk : Perk
{
    public float moreTimePercentage;

    public override void HandleUsed() => throw new NotImplementedException();
}
