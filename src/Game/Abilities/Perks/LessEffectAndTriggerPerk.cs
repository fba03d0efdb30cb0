namespace Kerbstorm;

public class LessEffectAndTriggerPerk : Perk
{
    public List<string> idOfBoosters = [];
    public float lessEffectPercentage;
    public string idOfBoosterForTrigger = "";
    public float coolDownTime;
    public bool notActivated;

    public override void HandleUsed() => throw new NotImplementedException();
}
