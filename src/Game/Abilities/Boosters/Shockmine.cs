namespace Kerbstorm;

/// <summary>Lays a mine on the road.</summary>
public class Shockmine : Booster
{
    protected override void StartEffect() => CarAbilityController.ImplementShockMine(this);
    public override string GetInfoText() => "No in use";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseShockMine();
}
