namespace Kerbstorm;

/// <summary>A flock that circles above a harbour while it is dry. All of it is one mesh that turns.</summary>
public sealed class Gulls : Model
{
    const int Count = 9;
    /// <summary>Metres above the road: well above the chase camera.</summary>
    const float Height = 12;
    const float Farthest = 30, DegreesPerSecond = 20, SecondsUpAndDown = 7;

    readonly float height;

    public Gulls(Vector3 road, int seed) : base(new Mesh(() => Flock(seed)))
    {
        height = road.Y + Height;
        LocalPosition = road with { Y = height };
        Radius = Farthest + 8;
        ThrowsShadow = false;
    }

    protected override void OnFrame()
    {
        double radians = double.DegreesToRadians(Time.Now * DegreesPerSecond);
        LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, (float)(radians % Math.Tau));
        LocalPosition = LocalPosition with { Y = height + MathF.Sin((float)(Time.Now / SecondsUpAndDown % 1 * Math.Tau)) };
    }

    static MeshBuilder Flock(int seed)
    {
        var m = new MeshBuilder();
        for (int i = 0; i < Count; i++)
        {
            m.Place = Matrix4x4.CreateScale(2) * Matrix4x4.CreateRotationZ(-0.3f)
                * Matrix4x4.CreateTranslation(-float.Lerp(10, Farthest, Noise.Hash(seed, i, 73)), 7 * Noise.Hash(seed, i, 74), 0)
                * Matrix4x4.CreateRotationY(MathF.Tau * (i + 0.7f * Noise.Hash(seed, i, 75)) / Count);
            Gull(m, wingTip: 0.1f + 0.5f * Noise.Hash(seed, i, 76));
        }
        return m;
    }

    static void Gull(MeshBuilder m, float wingTip)
    {
        m.Ink(0xFFFFFF, 0, 0.05f);
        m.Tube(new(0, 0, -0.5f), new(0, 0.05f, 0.35f), 0.06f, 0.16f, 5, false);
        m.Ink(0xFFB02A);
        m.Tube(new(0, 0.05f, 0.35f), new(0, 0, 0.62f), 0.08f, 0, 4, false);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            foreach (int below in (ReadOnlySpan<int>)[-9, 9])                // each wing has two faces
            {
                m.Core = new(0, below, 0);
                m.Ink(0xFFFFFF, 0, 0.05f);
                m.Quad(new(0, 0.08f, 0.25f), new(s * 0.7f, 0.35f, 0.3f), new(s * 0.7f, 0.35f, -0.05f), new(0, 0.08f, -0.2f));
                m.Ink(0x8A94A8);
                m.Tri(new(s * 0.7f, 0.35f, 0.3f), new(s * 1.5f, wingTip, -0.15f), new(s * 0.7f, 0.35f, -0.05f));
            }
        m.Core = null;
    }
}
