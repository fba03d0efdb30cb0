namespace Kerbstorm;

// What the effects look like.
partial class FXController
{
    static readonly Vector3[] ConfettiColours = [.. new uint[] { 0xFFC21A, 0xE8352E, 0x1FB6C9, 0xF7F7F2, 0x8BE02B, 0xFF7FA8 }.Select(Tint.Hex)];

    static Particles Smoke() => new(SoftShape.Smoke)
    {
        PlaysWhenShown = false,
        Colour = Tint.Hex(0xF4F4F8),
        Opacity = 0.42f,
        Size = 0.3f,
        Growth = 1.6f,
        Life = 0.65f,
        Scatter = 0.8f,
        Rise = 1.5f,
        Drift = new(0, 1.6f, 0),
        Inherits = 0.8f,
        EmitsPerSecond = 26,
    };

    /// <summary>Wheels throw up what lies on the road: snow, spray, dust, or their own rubber.</summary>
    void SuitSmokeToTrack()
    {
        if (CurrentAsphaltParticle is not { } smoke)
            return;
        var track = RaceSettings.selectedLootInfo?.CurrentTrack?.key;
        if (track is { isWinter: true })
            Thin(0xFFFFFF, 0.3f);
        else if (Setting.Around(Object) is { Surroundings.Wet: > 0.4f }) // less is only a sheen
            Thin(0xC5D4E4, 0.2f);
        else if (track is { isEarthParticle: true })
            Thin(0xF8D8A8, 0.34f);

        // All wheels throw these all the time, and the road must stay in sight.
        void Thin(uint colour, float opacity)
        {
            smoke.Colour = Tint.Hex(colour);
            smoke.Opacity = opacity;
            smoke.EmitsPerSecond = 13;
            smoke.Life = 0.5f;
        }
    }

    static Trail SkidMark() => new() { Colour = new(0.09f, 0.09f, 0.12f), Opacity = 0.55f, Seconds = 4 };

    /// <summary>Sparks, a flash and a few chips, thrown when it is shown.</summary>
    static Particles Hit() => new(SoftShape.Streak)
    {
        Burst = 22,
        Seconds = 0,
        Colour = Tint.Hex(0xFFB840),
        Opacity = 3,
        Size = 0.05f,
        Length = 0.016f,
        Life = 0.45f,
        Scatter = 6,
        Rise = -14,
        Drift = new(0, 4.5f, 0),
        Inherits = 0.95f,
        Drag = 0.8f,
        Children =
        [
            new Particles(SoftShape.Glow)
            {
                Burst = 1, Seconds = 0, PlaysWhenShown = false, Colour = Tint.Hex(0xFFD9A0), Size = 1.6f, Growth = 6, Life = 0.16f, Inherits = 1,
            },
            new Particles(SoftShape.Veil)
            {
                Burst = 6, Seconds = 0, PlaysWhenShown = false, Colour = Tint.Hex(0x2A2F40), Size = 0.07f, Life = 0.7f, Scatter = 4, Rise = -14,
                Tumble = 900, Drift = new(0, 4, 0), Inherits = 0.9f, Drag = 0.8f,
            },
        ],
    };

    /// <summary>A cannon that shoots paper along its forward axis, at first upwards, when it is shown or played.</summary>
    public static Particles Confetti() => new(SoftShape.Veil)
    {
        LocalRotation = Actor.Facing(Vector3.UnitY),
        Burst = 50,
        Rate = 45,
        Seconds = 2,
        Palette = ConfettiColours,
        Opacity = 1.8f,
        Size = 0.12f,
        Life = 3,
        Speed = 20,
        Scatter = 7,
        Drift = new(0, -2, 0),
        Drag = 2,
        Rise = -1.6f,
        Tumble = 500,
    };
}
