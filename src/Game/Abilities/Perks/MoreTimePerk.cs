namespace Kerbstorm;

public class MoreTimePerk : Perk
{
    public List<string> idOfBoosters = [];
    public float moreTimePercentage;

    public override void HandleUsed() => throw new NotImplementedException();
}
