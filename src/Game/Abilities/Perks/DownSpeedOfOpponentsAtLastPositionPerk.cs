namespace Kerbstorm;

/// <summary>Slows all other cars for a moment when this one drops to last place.</summary>
public class DownSpeedOfOpponentsAtLastPositionPerk(PerkTemplate data) : Perk
{
    public float downSpeedPercentage = data.Number(nameof(downSpeedPercentage));
    public float coolDownTime = data.Number(nameof(coolDownTime));
    public float effectTime = data.Number(nameof(effectTime));
    public bool activated;
    public bool startAtLastPosition;

    public override void InitPerk(CarAbilityController carAbilityController)
    {
        base.InitPerk(carAbilityController);
        startAtLastPosition = carAbilityController.orderObserver.startAtLastPos;
        carAbilityController.orderObserver.OnLastPosition += HandleOnLastPosition;
        GameController.Instance.OnStartRaceAction += () => activated = true;
    }

    public override void HandleOnLastPosition()
    {
        if (!activated)
            return;
        if (startAtLastPosition)
        {
            startAtLastPosition = false; // the last place of the grid is no misfortune yet
            return;
        }
        activated = false;
        HandleUsed();
        foreach (var rival in carAbilityController.Standings)
            if (carAbilityController.IsRival(rival.Car))
                rival.Car.DownGradeNearPerkEffect(this, downSpeedPercentage, effectTime);
        this.MakeWaitRoutine(coolDownTime, () => activated = true);
    }

    public override void HandleUsed() => Used?.Invoke(coolDownTime);
}
