namespace Kerbstorm;

public class ReduceCoolDownPerk : Perk
{
    public float recudecePercentage;
    public string boosterId = "";

    public override void HandleUsed() => throw new NotImplementedException();
}
