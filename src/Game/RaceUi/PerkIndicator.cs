namespace Kerbstorm;

/// <summary>The perk of one car.</summary>
public class PerkIndicator : Element
{
    public CarController? carController;
    public float height;

    public void Set(CarAbilityController car) => throw new NotImplementedException();
    public void HandleUsed(float coolDown) => throw new NotImplementedException();
}
