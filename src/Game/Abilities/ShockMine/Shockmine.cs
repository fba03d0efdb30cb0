namespace Kerbstorm;

/// <summary>Lays a mine on the road.</summary>
public class Shockmine : Booster
{
    protected override void StartEffect() => CarAbilityController.ImplementShockMine(this);
    public override string GetInfoText() => "No in use";
    public override bool ShouldAiUseAbility() => CarAbilityController.ShouldUseShockMine();
}

class MineEffect(CarAbilityController own) : AbilityEffect(own)
{
    const float LayingSeconds = 0.01f, Softening = 1.5f;

    public static bool IsWorthIt() => Dice.Roll(1, 19) == 1;

    public void Use(Shockmine booster)
    {
        booster.OnBoosterStartUsed?.Invoke(booster);
        var mine = Scenes.Current.Add(new ShockmineHelper { Active = false, ourCar = Car, Shockmine = booster });
        var road = Road.Below(Own.Position);
        mine.Position = road?.Point ?? PlaceOf("Back");
        mine.Rotation = Actor.Facing(Vector3.Cross(Own.Right, road?.Normal ?? Own.Up), road?.Normal);
        Own.Play("mine_beep");
        Own.CreateOffScreenIndicator(mine, GameUiController.Instance?.MineBoosterSprite, showIfBehind: false);
        Own.perks.AfterUsedTriggerBooster(booster);
        mine.After(LayingSeconds, () =>
        {
            mine.Active = true;
            booster.OnBoosterStopUsed?.Invoke(booster);
        });
    }

    /// <summary>A mine has gone off near this car, perhaps its own.</summary>
    public void Suffer(Shockmine booster, Vector3 explosionPoint)
    {
        if (WardsOff(booster) || Own.nonExposeable)
            return;
        Own.ShakeCamera();
        float less = Math.Max(Own.perks.GetLessEffectPercentage(booster), 0);
        if (booster.CarAbilityController == Own)
            Own.OnHit?.Invoke(booster); // nobody earns anything by the own mine
        else
        {
            TakeHit(booster);
            Own.perks.AfterExposedTriggerBooster(booster);
            booster.CarAbilityController.Triumph(Emotes.TrapLanded);
        }
        Blast(Strength(booster, less) / Softening, explosionPoint, booster.abilityEffectDistance);
        Own.Emote(Emotes.Shaken);
    }
}
