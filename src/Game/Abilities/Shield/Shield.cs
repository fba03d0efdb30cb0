namespace Kerbstorm;

/// <summary>Frees the own car of what has hit it, and keeps everything off for a while.</summary>
public class Shield : Booster
{
    public override bool IsOfUse => !CarAbilityController.nonExposeable;
    protected override void StartEffect() => CarAbilityController.ImplementShieldAbility(this);
    public override string GetInfoText() => "Shield " + abilityEffectPower;
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldAiUsShield();
}

class ShieldEffect(CarAbilityController own) : AbilityEffect(own)
{
    public readonly ShieldBubble Bubble = own.Add(new ShieldBubble { Active = false });

    Sequence? shield;

    public static bool IsWorthIt() => true;

    public void Use(Shield booster)
    {
        if (!Own.nonExposeable)
            Restart(ref shield, Hold(booster));
    }

    IEnumerator<Wait> Hold(Shield booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        Own.shieldOpen = true;
        Own.perks.AfterUsedTriggerBooster(booster);
        Bubble.Seconds = booster.durationAtPlayer * (1 + MoreTimeOf(booster));
        Bubble.Replay();
        Own.CancelAllExposed(cancelTurbo: false);
        yield return Bubble.Seconds;
        Bubble.Active = Own.shieldOpen = false;
        Own.Play("shield_off");
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    /// <summary>Asked when something would hit the car; it shows that it has warded it off.</summary>
    public bool Holds()
    {
        if (!Own.shieldOpen)
            return false;
        Bubble.Ping();
        Own.Emote(Emotes.Cool);
        return true;
    }
}
