namespace Kerbstorm;

/// <summary>What boosters look and sound like. Each is made hidden, and plays when it is shown.</summary>
public static class BoosterLooks
{
    public const float BlastSeconds = 2;
    public static readonly Vector3 SleepColour = Tint.Hex(0x9D6BFF), ShockColour = Tint.Hex(0xFFC61F);
    static readonly Vector3 Oil = Tint.Hex(0x17121F), Spark = Tint.Hex(0xFFB13B), Fire = Tint.Hex(0xFF6A14);

    public static Particles SleepWave() => Effect("sleep_wave",
        new(SoftShape.Glow) { Colour = SleepColour, Burst = 40, Size = 0.4f, Life = 0.9f, Scatter = 9, Drag = 0.5f, Inherits = 1 },
        new WaveRings { Colour = SleepColour, Rings = 3, Seconds = 1.1f });

    public static Particles ShockWave() => Effect("shock_wave",
        new(SoftShape.Flame)
        {
            Colour = ShockColour,
            LocalPosition = new(0, 0.15f, 0),
            Lies = true,
            Burst = 2,
            Size = 3,
            Growth = 18,
            Life = 0.3f,
            Scatter = 0,
            Drag = 0,
            Inherits = 1,
        },
        new WaveRings { Colour = ShockColour, Rings = 1, Seconds = 0.8f, LiftsDust = true });

    public static Particles OilPatch()
    {
        var patch = Effect("oil_splash",
            new(SoftShape.Smoke) { Colour = Oil, Burst = 26, Size = 0.2f, Life = 0.6f, Speed = 5, Scatter = 3.5f, Rise = -14 },
            new Puddle());
        patch.Tag = Tags.Slick;
        patch.Attach(new SphereCollider { IsTrigger = true, Radius = Puddle.Radius });
        patch.Attach(new SlickAbilityHelper());
        patch.Attach(new OffScreenIndicatorReference());
        return patch;
    }

    /// <summary>From the tail. The patch itself is out of the driver's sight in a blink.</summary>
    public static Particles OilSpray() => Effect(sound: null, new(SoftShape.Smoke)
    {
        Colour = Oil,
        Extent = new(0.6f, 0.2f, 0.2f),
        Burst = 16,
        Rate = 110,
        Seconds = 0.45f,
        Size = 0.2f,
        Growth = 0.5f,
        Life = 0.5f,
        Scatter = 1.8f,
        Rise = 3,
        Drag = 0.5f,
        Inherits = 0.85f,
    });

    public static Particles BeamFlash() => Effect("beam_teleport",
        new(SoftShape.Glow) { Colour = BeamColumn.Ice, Burst = 36, Size = 0.5f, Life = 0.9f, Extent = new(1.4f, 0.6f, 2.2f), Rise = 14, Drag = 0.3f, Inherits = 1 },
        new BeamColumn());

    public static Particles PerkSparkle(bool helps) => Effect(sound: null, new(SoftShape.Flame)
    {
        Colour = Tint.Hex(helps ? 0x4DFF88u : 0xFF3355u),
        LocalPosition = new(0, helps ? 0.6f : 2.2f, 0),
        Extent = new(1.2f, 0.3f, 2),
        Rate = 45,
        Seconds = 0.8f,
        Size = 0.2f,
        Life = 0.6f,
        Scatter = 0.3f,
        Rise = helps ? 10 : -10,
        Drag = 0,
        Inherits = 1,
    });

    public static Particles StrafingWind() => Effect(sound: null, new(SoftShape.Streak)
    {
        LocalPosition = new(0, 0.7f, 0),
        Extent = new(1.1f, 0.5f, 2),
        Opacity = 0.6f,
        Burst = 8,
        Rate = 60,
        Seconds = 0.25f,
        Size = 0.04f,
        Life = 0.3f,
        Length = 0.07f,
        Scatter = 0.3f,
        Inherits = 0.75f,
    });

    public static Particles Debris() => Effect(sound: null, Chips(inherits: 0.9f));

    public static Particles Dozing() => Effect("snore",
        new(SoftShape.Smoke)
        {
            Colour = Tint.Hex(0xB99BFF),
            Opacity = 0.45f,
            Loops = true,
            Rate = 14,
            Size = 0.4f,
            Growth = 0.9f,
            Life = 0.7f,
            Extent = new(0.7f, 0.1f, 1),
            Scatter = 0.4f,
            Drag = 0.1f,
            Inherits = 0.97f,
        },
        new RoofMarks(RoofMarks.Kind.Letters) { Colour = Tint.Hex(0xE6D9FF) });

    public static Particles Sliding() => Effect("oil_splash",
        new(SoftShape.Smoke)
        {
            Colour = Oil,
            Burst = 22,
            Size = 0.22f,
            Life = 0.6f,
            Extent = new(1, 0.2f, 2),
            Scatter = 4,
            Rise = -10,
            Drag = 0.2f,
            Inherits = 0.95f,
        },
        new Particles(SoftShape.Smoke)
        {
            Colour = Oil,
            LocalPosition = new(0, -0.9f, -1.7f),
            Extent = new(1, 0.1f, 0.2f),
            Loops = true,
            Rate = 70,
            Size = 0.16f,
            Life = 0.45f,
            Scatter = 2.4f,
            Drag = 0.3f,
            Inherits = 0.85f,
        },
        new RoofMarks(RoofMarks.Kind.Drops) { Colour = Oil });

    public static Particles Sabotaged() => Effect("sabotage",
        new(SoftShape.Smoke)
        {
            Colour = Tint.Hex(0x8A8C96),
            Opacity = 0.55f,
            Loops = true,
            Rate = 22,
            Size = 0.3f,
            Growth = 1.3f,
            Life = 0.7f,
            Scatter = 0.7f,
            Rise = 4,
            Drag = 0.1f,
            Inherits = 0.92f,
        },
        new Particles(SoftShape.Flame)
        {
            Colour = Spark,
            LocalPosition = new(0, -1.1f, -1.4f),
            Extent = new(1.1f, 0.05f, 0.2f),
            Loops = true,
            Rate = 120,
            Size = 0.11f,
            Life = 0.3f,
            Length = 0.02f,
            Scatter = 2.5f,
            Inherits = 0.85f,
        },
        new Spanner());

    /// <summary>After a push, so that it is seen from afar who was hit.</summary>
    public static Particles Dazed() => Effect(sound: null, Chips(inherits: 0.95f), new RoofMarks(RoofMarks.Kind.Stars) { Colour = ShockColour, Seconds = 1.6f });

    public static Particles MissileSmoke() => Effect("missile_launch", new(SoftShape.Smoke)
    {
        LocalPosition = new(0, 0, -2),
        Extent = new(0.05f, 0.05f, 0.7f),
        Opacity = 0.8f,
        Loops = true,
        Rate = 130,
        Size = 0.2f,
        Growth = 0.9f,
        Life = 0.7f,
        Scatter = 0.7f,
        Rise = 1,
    });

    public static Particles Explosion() => Effect("explosion",
        new(SoftShape.Flame)
        {
            Colour = Fire,
            LocalPosition = new(0, 0.6f, 0),
            Extent = new(0.7f),
            Burst = 16,
            Size = 0.9f,
            Growth = 2.2f,
            Life = 0.5f,
            Scatter = 4.5f,
            Rise = 7,
            Drag = 0.8f,
        },
        new Particles(SoftShape.Glow) { Colour = Spark, Burst = 1, Size = 9, Life = 0.22f, Scatter = 0 },
        new Particles(SoftShape.Ring) { Colour = Spark, Burst = 1, Size = 1, Growth = 26, Life = 0.4f, Scatter = 0, Drag = 0.8f, Lies = true },
        new Particles(SoftShape.Smoke)
        {
            Colour = Tint.Hex(0x3C3A42),
            Opacity = 0.7f,
            Burst = 10,
            Size = 0.7f,
            Growth = 1.5f,
            Life = 1.1f,
            Scatter = 3,
            Rise = 6,
            Drag = 1.1f,
        },
        new Particles(SoftShape.Flame) { Colour = Spark, Burst = 36, Size = 0.09f, Life = 0.6f, Length = 0.03f, Scatter = 14, Rise = -9, Drag = 0.8f },
        Chips(inherits: 0));

    /// <summary>Sets off the explosion of a mine or a missile; it outlives what carried it.</summary>
    public static void Detonate(Particles blast, CarController owner, List<CarController> caught)
    {
        // It goes along with the cars for a moment: else they would have left it behind before it is seen.
        if (caught is [var first, ..])
            foreach (var part in blast.AllBelow<Particles>())
                part.Drift = first.RB.Velocity;
        // It carries further than a car, and the player hears the own ones from afar: it is how a hit is known.
        blast.Get<AudioSource>().Reach = owner.IsPlayer ? 40 : 7;
        blast.PlayClean(BlastSeconds, detach: true);
    }

    static Particles Chips(float inherits) => new(SoftShape.Veil)
    {
        Colour = Tint.Hex(0x2A2F40),
        Burst = 14,
        Size = 0.09f,
        Life = 0.7f,
        Scatter = 6,
        Rise = -12,
        Drag = 0.4f,
        Tumble = 700,
        Inherits = inherits,
    };

    static Particles Effect(string? sound, Particles main, params Actor[] parts)
    {
        main.Active = false;
        foreach (var part in parts)
            (main.Add(part) as Particles)?.PlaysWhenShown = false; // the main ones play them
        if (sound != null)
            main.Attach(new AudioSource { Clip = SoundBank.Find(sound), PlaysWhenShown = true });
        return main;
    }
}
