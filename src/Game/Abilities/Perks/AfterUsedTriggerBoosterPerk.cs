namespace Kerbstorm;

public class AfterUsedTriggerBoosterPerk : Perk
{
    public Booster? booster;
    public float durationAtOpponent;
    public float durationAtPlayer;
    public float radiusPercentage;
    public string afterUsedTriggerBoosterId = "";
    public string usedBoosterIdBeforeTrigger = "";
    public bool activated;
    public float coolDown;

    public override void HandleUsed() => throw new NotImplementedException();
}
