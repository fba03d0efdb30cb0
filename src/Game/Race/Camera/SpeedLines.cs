namespace Kerbstorm;

/// <summary>Streaks of air that fly past the edges of the picture: faint at top speed, dense in a turbo. It sits on the lens.</summary>
public class SpeedLines : Soft
{
    const int Count = 36;
    const float FromKph = 115, FullKph = 190;
    const float Farthest = 16, Passing = 5, Nearest = 2.5f, Length = 3.2f, FlightsPerSecond = 3.4f;

    CameraController chase = null!;

    protected override void OnCreated() => chase = Above<CameraController>()!;

    protected override void Draw(Shot shot)
    {
        float strength = MathF.Max(0.45f * Tint.Smooth(FromKph, FullKph, chase.SpeedInKph), chase.Rush);
        if (strength < 0.02f)
            return;
        var view = shot.View;
        var ahead = Vector3.Normalize(view.Forward with { Y = 0 });
        for (int i = 0; i < Count; i++)
        {
            double flights = Time.Now * FlightsPerSecond + Noise.Hash(i, 1);
            float flown = (float)(flights % 1);
            var (sin, cos) = MathF.SinCos(MathF.Tau * Noise.Hash(i, 2, (int)flights));
            float aside = 2.2f + 1.2f * Noise.Hash(i, 3, (int)flights);
            var near = view.Eye + (view.Right * (cos * 0.75f) + view.Up * (sin * 1.3f)) * aside + view.Forward * Passing;
            near += ahead * (float.Lerp(Farthest, Nearest, flown) - Passing);
            shot.Air.Ribbon(view, SoftShape.Streak, near, near + ahead * Length, 0.022f, Colour, strength * flown * flown, 0);
        }
    }
}
