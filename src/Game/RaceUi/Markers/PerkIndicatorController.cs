namespace Kerbstorm;

/// <summary>Shows over the cars when their perks act.</summary>
public class PerkIndicatorController : Element
{
    public Dictionary<CarAbilityController, PerkIndicator> keyValuePairs = [];

    public void SetPerkIndicators(List<CarAbilityController> cars)
    {
        foreach (var car in cars)
        {
            var indicator = keyValuePairs[car] = new PerkIndicator();
            indicator.Set(car);
            Add(indicator);
        }
    }
}
