namespace Kerbstorm;

/// <summary>The booster buttons of the player.</summary>
public class PlayerCarAbilityViewController : Element
{
    public Dictionary<CustomAbilityView, Booster> abilityViewCustom = [];

    public void ShowPerfectSprite() { }
}
