namespace Kerbstorm;

public class MoreRadiusPerk : Perk
{
    public List<string> idOfBoosters = [];
    public float moreRadiusePercentage;

    public override void HandleUsed() => throw new NotImplementedException();
}
