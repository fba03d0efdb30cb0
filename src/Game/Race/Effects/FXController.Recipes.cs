namespace Kerbstorm;

// What the effects look like.
partial class FXController
{
    static readonly uint[] ConfettiColours = [0xFFC21A, 0xE8352E, 0x1FB6C9, 0xF7F7F2, 0x8BE02B, 0xFF7FA8];

    static Particles Smoke() => new(SoftShape.Smoke)
    {
        PlaysWhenShown = false, Colour = Tint.Hex(0xF4F4F8), Opacity = 0.3f, Size = 0.3f, Growth = 1.7f, Life = 0.7f, Scatter = 0.8f, Rise = 2.5f,
        Drift = new(0, 1.4f, 0),
    };

    /// <summary>Wheels throw up what lies on the road: snow, spray, dust, or their own rubber.</summary>
    void SuitSmokeToTrack()
    {
        if (CurrentAsphaltParticle is not { } smoke) return;
        var track = RaceSettings.selectedLootInfo?.CurrentTrack?.key;
        if (track is { isWinter: true }) (smoke.Colour, smoke.Opacity) = (Vector3.One, 0.22f);
        else if (Setting.Around(Object) is { Surroundings.Wet: > 0 }) (smoke.Colour, smoke.Opacity) = (Tint.Hex(0xC5D4E4), 0.13f);
        else if (track is { isEarthParticle: true }) (smoke.Colour, smoke.Opacity) = (Tint.Hex(0xF0C080), 0.24f);
    }

    static Trail SkidMark() => new() { Colour = new(0.09f, 0.09f, 0.12f), Opacity = 0.55f, Seconds = 4 };

    /// <summary>Sparks, a flash and a few chips, thrown when it is shown.</summary>
    static Particles Hit() => new(SoftShape.Beam)
    {
        Burst = 18, Seconds = 0, Colour = Tint.Hex(0xFFC860), Size = 0.13f, Length = 0.04f, Life = 0.45f, Scatter = 8, Rise = -14, Drift = new(0, 3.5f, 0),
        Children =
        [
            new Particles(SoftShape.Glow) { Burst = 1, Seconds = 0, PlaysWhenShown = false, Colour = Tint.Hex(0xFFD9A0), Size = 1.6f, Growth = 6, Life = 0.16f },
            new Particles(SoftShape.Veil)
            {
                Burst = 6, Seconds = 0, PlaysWhenShown = false, Colour = Tint.Hex(0x2A2F40), Size = 0.07f, Life = 0.7f, Scatter = 4, Rise = -14,
                Tumble = 900, Drift = new(0, 4, 0),
            },
        ],
    };

    /// <summary>A cannon that shoots paper upwards when it is shown or played.</summary>
    public static Particles Confetti()
    {
        var cannon = Paper(ConfettiColours[0]);
        cannon.PlaysWhenShown = true;
        foreach (uint colour in ConfettiColours[1..]) cannon.Add(Paper(colour));
        return cannon;

        static Particles Paper(uint colour) => new(SoftShape.Veil)
        {
            PlaysWhenShown = false, Burst = 9, Rate = 14, Seconds = 0.5f, Colour = Tint.Hex(colour), Opacity = 2.5f, Size = 0.16f, Life = 3,
            Scatter = 8, Drift = new(0, 15, 0), Drag = 2, Rise = -1.6f, Tumble = 500,
        };
    }
}
