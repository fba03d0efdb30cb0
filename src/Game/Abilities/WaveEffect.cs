namespace Kerbstorm;

/// <summary>A booster whose wave runs outward from the car and reaches every rival around it.</summary>
abstract class WaveEffect(CarAbilityController own, Particles wave, Vector3 colour) : AbilityEffect(own)
{
    public readonly Particles Wave = own.Add(wave);
    /// <summary>Shown while its button is held.</summary>
    public readonly AbilityCircleDrawer Circle = own.Add(new AbilityCircleDrawer(colour) { Active = false });

    public bool IsWorthIt(Booster booster)
    {
        foreach (var car in GameController.AllCars)
            if (Own.IsRival(car) && Vector3.Distance(car.Actor.Position, Own.Position) < booster.abilityEffectDistance)
                return true;
        return false;
    }

    public void ShowRange(Booster booster)
    {
        float range = booster.abilityEffectDistance * (1 + Math.Max(Own.perks.GetMoreRadiusPercentage(booster), 0));
        Circle.Active = true;
        Circle.Rotation = Flat;
        Circle.ExposeDraw(range);
        Circle.DrawCircle(range / 2);
    }

    /// <summary>With what the own perk adds, which then shows that it has acted.</summary>
    protected float RangeOf(Booster booster) => booster.abilityEffectDistance * (1 + Granted(Own.perks.GetMoreRadiusPercentage(booster)));

    protected List<CarController> RivalsWithin(float radius) => CarAbilityController.CarsAround(Car.Actor.Position, radius, except: Car);
}
