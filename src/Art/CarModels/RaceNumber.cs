namespace Kerbstorm;

/// <summary>Race numbers as bars with cut corners on a round plate, laid on any surface.</summary>
static class RaceNumber
{
    public delegate Vector3 Surface(float u, float v, float lift);

    // Top, upper left, upper right, middle, lower left, lower right, bottom.
    static readonly byte[] bars = [0b1110111, 0b0010010, 0b1011101, 0b1011011, 0b0111010, 0b1101011, 0b1101111, 0b1010010, 0b1111111, 0b1111011];

    public static void Draw(MeshBuilder m, int number, float size, Vector3 plate, Vector3 ink, Surface surface, Vector3 core)
    {
        m.Core = core;
        m.Ink(plate, 0.5f);
        const int sides = 20, rings = 2;
        for (int i = 0; i < sides; i++)
            for (int r = 0; r < rings; r++)
            {
                var (s0, c0) = MathF.SinCos(MathF.Tau * i / sides);
                var (s1, c1) = MathF.SinCos(MathF.Tau * (i + 1) / sides);
                float a = size * 0.62f * r / rings, b = size * 0.62f * (r + 1) / rings;
                if (r == 0)
                    m.Tri(surface(0, 0, 0), surface(c0 * b, s0 * b, 0), surface(c1 * b, s1 * b, 0));
                else
                    m.Quad(surface(c0 * a, s0 * a, 0), surface(c0 * b, s0 * b, 0), surface(c1 * b, s1 * b, 0), surface(c1 * a, s1 * a, 0));
            }
        m.Ink(ink, 0.3f);
        var text = number.ToString();
        float high = size * 0.62f, wide = high * 0.52f, thick = high * 0.17f, step = wide * 1.25f, start = -step * (text.Length - 1) / 2;
        for (int i = 0; i < text.Length; i++)
        {
            float x = start + i * step;
            byte on = bars[text[i] - '0'];
            void Bar(int bit, float u0, float v0, float u1, float v1)
            {
                if ((on >> bit & 1) == 0)
                    return;
                m.Quad(surface(x + u0, v0, 0.009f), surface(x + u1, v0, 0.009f), surface(x + u1, v1, 0.009f), surface(x + u0, v1, 0.009f));
            }
            float l = -wide / 2, r = wide / 2, t = high / 2, b = -high / 2, k = thick;
            Bar(6, l, t - k, r, t);
            Bar(5, l, 0, l + k, t);
            Bar(4, r - k, 0, r, t);
            Bar(3, l, -k / 2, r, k / 2);
            Bar(2, l, b, l + k, 0);
            Bar(1, r - k, b, r, 0);
            Bar(0, l, b, r, b + k);
        }
        m.Core = null;
    }
}
