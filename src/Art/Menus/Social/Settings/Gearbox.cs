namespace Kerbstorm;

/// <summary>The head of the settings: a blueprint on which cogs turn one another.</summary>
public sealed class Gearbox : Element
{
    const float Square = 28;
    const float SecondsPerUnit = .09f; // of a cog's size, for one turn

    readonly List<(Image Cog, int Way)> cogs = [];

    public Gearbox()
    {
        KeepsDirection = true;
        Add(new Framed { Picture = new Sticker("blueprint", PaintBlueprint) });
        AddCog(new(-196, 34), 92, Tone.Diamond, 1);
        AddCog(new(-98, 8), 132, Tone.Action, -1);
        AddCog(new(0, 40), 96, Tone.Text, 1);
        AddCog(new(84, 4), 104, Tone.Hex(0xFF6F7D), -1);
        Add(new Image(Icons.Sabotage) { Size = new(112), Anchor = new(.84f, .6f) });
    }

    protected override void OnShown()
    {
        foreach (var (cog, way) in cogs)
            cog.TurnBy(360 * way, cog.Width!.Value * SecondsPerUnit).Ease(Ease.Linear).Repeat().RealTime();
    }

    void AddCog(Vector2 place, float size, SKColor colour, int way) =>
        cogs.Add((Add(new Image(Icons.Settings) { Size = new(size), Offset = place, Tint = colour }), way));

    static void PaintBlueprint(SKCanvas canvas, SKRect area)
    {
        canvas.DrawRect(area, Brush.Fade(Tone.Hex(0x1B3CB0), Tone.Hex(0x12A8C8), area.Height));
        for (float x = Square / 2; x < area.Width; x += Square)
            canvas.DrawRect(x, 0, 2, area.Height, Brush.Fill(SKColors.White.Fade(.12f)));
        for (float y = Square / 2; y < area.Height; y += Square)
            canvas.DrawRect(0, y, area.Width, 2, Brush.Fill(SKColors.White.Fade(.12f)));
    }
}
