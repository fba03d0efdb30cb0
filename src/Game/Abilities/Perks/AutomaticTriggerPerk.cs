namespace Kerbstorm;

public class AutomaticTriggerPerk : Perk
{
    public string idOfBooster = "";
    public float durationAtPlayer;
    public float durationAtOpponent;
    public float cooldDown;
    public bool activated;

    public override void HandleUsed() => throw new NotImplementedException();
}
