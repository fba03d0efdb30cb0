namespace Kerbstorm;

public class LessEffectPerk : Perk
{
    public List<string> idOfBoosters = [];
    public float lessEffectPercentage;

    public override void HandleUsed() => throw new NotImplementedException();
}
