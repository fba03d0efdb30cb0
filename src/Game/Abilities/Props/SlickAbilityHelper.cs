namespace Kerbstorm;

/// <summary>A patch of oil on the road.</summary>
public class SlickAbilityHelper : Component
{
    /// <summary>Of the car that dropped it.</summary>
    public CarAbilityController CarAbilityController = null!;
    public SlickAbility slickAbility = null!;

    public void CloseSlick() => throw new NotImplementedException();
}
