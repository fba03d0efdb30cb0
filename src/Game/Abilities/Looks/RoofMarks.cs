namespace Kerbstorm;

/// <summary>Three signs over a car that say what has hit it.</summary>
public class RoofMarks(RoofMarks.Kind kind) : TimedLook
{
    public enum Kind { Letters, Stars, Drops }

    const int Count = 3;
    const float PopSeconds = 0.2f, OutlineWidth = 0.07f;
    /// <summary>Metres from the camera beyond which they grow, so that they can still be read.</summary>
    const float Near = 18;
    static readonly Vector3 Ink = Tint.Hex(0x2B1A5E);
    // Each is a fan of triangles around the first point, from -1 to 1.
    static readonly Vector2[][] letter =
    [
        [new(-0.8f, 1), new(0.8f, 1), new(0.8f, 0.55f), new(-0.8f, 0.55f)],
        [new(0.15f, 0.55f), new(0.8f, 0.55f), new(-0.15f, -0.55f), new(-0.8f, -0.55f)],
        [new(-0.8f, -1), new(0.8f, -1), new(0.8f, -0.55f), new(-0.8f, -0.55f)],
    ];
    static readonly Vector2[][] star = [[Vector2.Zero, .. Enumerable.Range(0, 11).Select(i => OnCircle(i / 10f) * (i % 2 == 0 ? 1.1f : 0.5f))]];
    static readonly Vector2[][] drop = [[new(0, 1.2f), .. Enumerable.Range(2, 9).Select(i => OnCircle(i / 12f) * 0.7f - new Vector2(0, 0.3f))]];

    /// <summary>After this they go by themselves.</summary>
    public float Seconds = float.PositiveInfinity;

    protected override void Draw(Shot shot)
    {
        float age = Age, pop = Math.Min(Math.Min(age, Seconds - age) / PopSeconds, 1);
        if (pop <= 0)
            return;
        var view = shot.View;
        float scale = Ease.OutBack(pop) * MathF.Sqrt(Math.Max(Vector3.Distance(view.Eye, Position) / Near, 1));
        for (int i = 0; i < Count; i++)
        {
            if (kind == Kind.Letters)
            {
                float risen = (age * 0.7f + (float)i / Count) % 1;
                var way = view.Right * (risen * 1.3f - 0.4f + 0.2f * MathF.Sin(risen * 8)) + view.Up * (0.3f + risen * 2);
                Sign(shot, letter, Position + way * scale, scale * (0.2f + 0.3f * risen) * Math.Min((1 - risen) * 7, 1), Ink);
                continue;
            }
            var round = OnCircle(age * 1.1f + (float)i / Count);
            var place = Position + new Vector3(round.X, 0.7f, round.Y) * 1.05f * scale;
            Sign(shot, kind == Kind.Stars ? star : drop, place, 0.36f * scale, kind == Kind.Stars ? Ink : Vector3.One);
        }
    }

    void Sign(Shot shot, Vector2[][] shape, Vector3 place, float size, Vector3 outline)
    {
        var view = shot.View;
        var behind = place + Vector3.Normalize(place - view.Eye) * 0.1f;
        for (int side = 0; side < 8; side++)
        {
            var shift = OnCircle(side / 8f) * OutlineWidth;
            Fill(shot, shape, behind + view.Right * shift.X + view.Up * shift.Y, size, outline);
        }
        Fill(shot, shape, place, size, Colour);
    }

    static void Fill(Shot shot, Vector2[][] shape, Vector3 place, float size, Vector3 colour)
    {
        Vector3 right = shot.View.Right * size, up = shot.View.Up * size;
        foreach (var fan in shape)
            for (int i = 1; i + 1 < fan.Length; i += 2)
                shot.Air.Add(SoftShape.Veil, At(fan[0]), At(fan[i]), At(fan[i + 1]), At(fan[Math.Min(i + 2, fan.Length - 1)]), colour, 1, 1);

        Vector3 At(Vector2 point) => place + right * point.X + up * point.Y;
    }

    /// <summary>Clockwise from the top.</summary>
    static Vector2 OnCircle(float turns) => new(MathF.Sin(turns * MathF.Tau), MathF.Cos(turns * MathF.Tau));
}
