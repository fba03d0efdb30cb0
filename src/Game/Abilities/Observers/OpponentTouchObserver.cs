namespace Kerbstorm;

/// <summary>Passes on a car's collisions with other cars.</summary>
public class OpponentTouchObserver
{
    public Action<Contact>? OnOpponentTouched;

    public void Init(CarAbilityController carAbilityController) => carAbilityController.CarController.OnCrashedOtherCarCollision += HandleOppponentTouched;
    public void HandleOppponentTouched(Contact collision) => OnOpponentTouched?.Invoke(collision);
}
