namespace Kerbstorm;

/// <summary>One exhaust pipe and the kinds of bang it can make; every pipe lists them in the same order.</summary>
public class ExhaustVFXContainer : Actor
{
    public List<Particles> _exhaustVFX = [Bang(0xFF7A1F, 0.34f), Bang(0xFFB020, 0.26f), Bang(0x5AB8FF, 0.24f)];

    public ExhaustVFXContainer()
    {
        foreach (var effect in _exhaustVFX)
            Add(effect);
    }

    static Particles Bang(uint colour, float size) => new(SoftShape.Flame)
    {
        PlaysWhenShown = false,
        Colour = Tint.Hex(colour),
        Opacity = 2,
        Size = size,
        Growth = 1,
        Life = 0.14f,
        Speed = -4,
        Scatter = 0.2f,
        Inherits = 1,
        Children =
        [
            new Particles(SoftShape.Smoke)
            {
                PlaysWhenShown = false, Colour = new(0.8f), Opacity = 0.35f, Size = 0.15f, Growth = 0.8f, Life = 0.7f, Speed = -2, Scatter = 0.3f, Rise = 1.5f,
                Inherits = 0.8f,
            },
        ],
    };
}
