namespace Kerbstorm;

public sealed class Switch : Toggle
{
    const float Speed = 16; // of the knob, per second

    float knob = float.NaN; // 0 off, 1 on; moves after the state

    public Switch() => Size = new(98, 50);

    protected override void Draw(SKCanvas canvas)
    {
        float end = IsOn ? 1 : 0;
        knob = float.IsNaN(knob) ? end : knob + (end - knob) * Math.Min(1, Speed * Time.RealDelta);
        Pieces.Well(canvas, Area, 25, colour: IsOn ? Tone.PositiveDeep : Tone.Well);
        float way = 4 + (Area.Width - 56) * (Mirrored ? 1 - knob : knob);
        var face = Pieces.Raised(canvas, Rects.Box(way, 3, 48, 46), IsOn ? Surface.Knob : Surface.Off, 23, lip: 5,
            drop: false, pressed: IsHeld, lit: IsHovered);
        if (IsOn)
            Icons.Check.Draw(canvas, face.MidX, face.MidY, 22, Tone.PositiveDeep, outline: false);
    }
}
