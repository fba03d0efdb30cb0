namespace Kerbstorm;

/// <summary>What boosters look and sound like. Each is made hidden, and plays when it is shown.</summary>
public static class BoosterLooks
{
    public static readonly Vector3 SleepColour = Tint.Hex(0xA98BFF), ShockColour = Tint.Hex(0xFFC23D);

    static Particles Puff(Vector3 colour) => new(SoftShape.Glow) { Active = false, Colour = colour, Burst = 12 };

    public static Particles PerkSparkle(bool helps) => Puff(ShockColour);
    public static Particles Dozing() => Puff(SleepColour);
    public static Particles Sliding() => Puff(ShockColour);
    public static Particles Sabotaged() => Puff(ShockColour);
    public static Particles TurboSparks() => Puff(ShockColour);
    public static Particles SleepWave() => Puff(SleepColour);
    public static Particles ShockWave() => Puff(ShockColour);
    public static Particles BeamFlash() => Puff(SleepColour);
    public static Particles Explosion() => Puff(ShockColour);
    public static Actor Shield() => new ForceField { Active = false, LocalPosition = new(0, 0.75f, 0), LocalScale = new(2.2f, 1.8f, 3) };
    public static Particles StrafingWind() => new(SoftShape.Streak) { PlaysWhenShown = false, Burst = 12 };
    public static Particles Debris() => new(SoftShape.Veil) { PlaysWhenShown = false, Burst = 12, Size = 0.08f };

    public static Particles OilPatch() => new(SoftShape.Smoke)
    {
        Active = false, Tag = Tags.Slick, Colour = Vector3.Zero, Burst = 12,
        Components = [new SphereCollider { IsTrigger = true, Radius = 2 }, new SlickAbilityHelper(), new OffScreenIndicatorReference()],
    };
}
