namespace Kerbstorm;

/// <summary>A kind of booster that perks can fire for free. Such uses have a cooldown of their own.</summary>
public abstract class TriggerableBooster : Booster
{
    /// <summary>A free use is cooling down.</summary>
    public bool inBooster;

    Sequence? specialCoolDown;

    public override void ImplementSpecialAbility()
    {
        if (!inBooster)
            StartSpecialEffect(Accept);
    }

    /// <param name="accepted">Called before the effect, unless the use is declined.</param>
    protected abstract void StartSpecialEffect(Action accepted);

    // The cooldown begins before the effect lands: two cars whose perks answer each other would otherwise never stop.
    void Accept()
    {
        inBooster = true;
        CarAbilityController.perks.HandleUsed();
        this.Restart(ref specialCoolDown, SpecialCoolDown());
    }

    IEnumerator<Wait> SpecialCoolDown()
    {
        for (float left = coolDownTime; left > 0;)
        {
            yield return Wait.Frame;
            left -= Time.Delta;
            SpecialAbilityCoolDownSliderValue?.Invoke(this, left / coolDownTime);
        }
        inBooster = false;
        yield return 1f;
        SpecialAbilityCoolDownSliderValue?.Invoke(this, 1);
    }
}
