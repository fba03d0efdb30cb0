namespace Kerbstorm;

/// <summary>Fires a missile at the nearest car ahead.</summary>
public class Missile : Booster
{
    public override bool IsOfUse => !CarAbilityController.nonExposeable;
    protected override void StartEffect() => CarAbilityController.ImplementMissileAbility(this);
    public override void ImplementSpecialAbility() => Log.Debug("No perk can fire a missile.");
    public override string GetInfoText() => "No in Use";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldAiUseMissile(this);
}

class MissileEffect(CarAbilityController own) : AbilityEffect(own)
{
    /// <summary>Metres along the track within which it finds a target.</summary>
    const float NearestTarget = 10, FarthestTarget = 100;
    const float Lift = 2;

    public static bool IsWorthIt() => true;

    public void Use(Missile booster)
    {
        if (Own.nonExposeable)
            return;
        booster.OnBoosterStartUsed?.Invoke(booster);
        var missile = Scenes.Current.Add(new MissileAbilityHelper { Active = false, CarThatFiredThisMissile = Car, missileAbility = booster });
        Own.CreateOffScreenIndicator(missile, GameUiController.Instance?.MissileBoosterSprite, showIfBehind: true);
        Own.perks.AfterUsedTriggerBooster(booster);
        missile.Position = Own.FrontSensor.Position + Own.Forward + Vector3.UnitY;
        missile.Rotation = Car.Actor.Rotation;
        missile.target = FindTarget()?.Actor;
        missile.Active = true;
        booster.OnBoosterStopUsed?.Invoke(booster);
    }

    /// <summary>The car that a missile fired now would chase.</summary>
    public CarController? FindTarget()
    {
        CarController? nearest = null;
        foreach (var car in GameController.AllCars)
            if (Own.IsRival(car) && Own.LeadOf(car) is > NearestTarget and < FarthestTarget and var lead && (nearest == null || lead < Own.LeadOf(nearest)))
                nearest = car;
        return nearest;
    }

    /// <summary>A rival's missile has gone off near this car.</summary>
    public void Suffer(Missile booster, Vector3 explosionPosition)
    {
        if (!Own.IsShown || Own.perks.CheckImminue(booster) || IsInvulnerable || Own.Shield.Holds() || Own.nonExposeable)
            return;
        Own.ShakeCamera();
        TakeHit(booster);
        float less = LessOf(booster);
        Own.perks.AfterExposedTriggerBooster(booster);
        Blast(Strength(booster, less), explosionPosition, booster.abilityEffectDistance, Lift);
        booster.CarAbilityController.Emote(Emotes.MissileLanded);
        Own.Emote(Emotes.BlownUp);
    }
}
