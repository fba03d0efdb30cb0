namespace Kerbstorm;

/// <summary>Shows over the cars when their perks act.</summary>
public class PerkIndicatorController : Element
{
    public Dictionary<CarAbilityController, PerkIndicator> keyValuePairs = [];

    public void SetPerkIndicators(List<CarAbilityController> cars) => throw new NotImplementedException();
}
