namespace Kerbstorm;

public class AfterExposedTriggerBoosterPerk : Perk
{
    public Booster? booster;
    public float duration;
    public string useBoosterAfterTrigger = "";
    public string exposedBoosterId = "";
    public bool notActivated;
    public float coolDownTime;

    public override void HandleUsed() => throw new NotImplementedException();
}
