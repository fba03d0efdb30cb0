namespace Kerbstorm;

/// <summary>Multiplies the pull of the own car by its power.</summary>
public class TurboAbility : TriggerableBooster
{
    public override void InitChild() => CarAbilityController.CarController.MaximumExternalCross = abilityEffectPower;
    protected override void StartEffect() => CarAbilityController.TurboMode(this);
    protected override void StartSpecialEffect(Action accepted) => CarAbilityController.ImplementSpecialTurboAbility(this, accepted, null);
    public override void ShowAbility() => CarAbilityController.ShowTurboAbility(this);
    public override void BreakShowAbility() => CarAbilityController.BreakShowTurboAbility(this);
    public override string GetInfoText() => "Turbo " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseTurbo(this);
}

class TurboEffect(CarAbilityController own) : AbilityEffect(own)
{
    const float ClearRoad = 20, PlayerDelayByPerk = 0.2f;

    Sequence? turbo, turboOfPerk;
    TurboAbility? burning;

    /// <summary>When the road ahead is clear, and always to get out of a sleep.</summary>
    public bool IsWorthIt() =>
        Own.isExposeSleep || !Physics.RayCast(Own.FrontSensor.Position, Car.Actor.Forward, ClearRoad, Physics.AllLayers, out _);

    public void Use(TurboAbility booster)
    {
        turboOfPerk?.Stop();
        Restart(ref turbo, Turbo(booster));
    }

    IEnumerator<Wait> Turbo(TurboAbility booster)
    {
        if (!Own.ShakeCamera())
            Log.Error(new InvalidOperationException("Camera Shaker doesnt work"));
        booster.OnBoosterStartUsed?.Invoke(booster);
        burning = booster;
        Own.turboActive = true;
        float moreTime = MoreTimeOf(booster);
        Own.perks.AfterUsedTriggerBooster(booster);
        Light(booster.abilityEffectPower);
        float stored = Own.extraTurboTime;
        Own.extraTurboTime = 0; // what is stored from now on is for the next one
        yield return stored + booster.durationAtPlayer * (1 + moreTime);
        Stop();
        Own.OnTurboFinish?.Invoke();
    }

    public void Stop()
    {
        turbo?.Stop();
        burning?.OnBoosterStopUsed?.Invoke(burning);
        burning = null;
        PutOut();
    }

    /// <summary>While a turbo burns, its time is kept for the next one.</summary>
    public void UseByPerk(TurboAbility booster, Action? accepted)
    {
        bool burns = Own.turboActive;
        if (burns)
            Own.extraTurboTime = booster.durationAtPlayer;
        accepted?.Invoke();
        if (!burns)
            Restart(ref turboOfPerk, TurboOfPerk(booster));
    }

    IEnumerator<Wait> TurboOfPerk(TurboAbility booster)
    {
        if (Car.IsPlayer)
        {
            Own.ShakeCamera();
            yield return PlayerDelayByPerk;
        }
        Light(booster.abilityEffectPower);
        yield return booster.durationAtPlayer;
        PutOut();
    }

    public void Light(float power)
    {
        Car.TurboMutiplier = power;
        ShowFlames(perfect: false);
    }

    public void PutOut()
    {
        Car.TurboMutiplier = Own.TurboMutiplier = 1;
        HideFlames();
    }

    public void ShowFlames(bool perfect)
    {
        Own.turboActive = true;
        Own.turboVisualManager.StartTurboSound(perfect);
    }

    /// <summary>Unless a launch or a turbo still burns.</summary>
    public void HideFlames()
    {
        if (Own.inDeparture || Car.TurboMutiplier != 1)
            return;
        Own.turboActive = false;
        Own.turboVisualManager.CloseTurboSound();
    }
}
