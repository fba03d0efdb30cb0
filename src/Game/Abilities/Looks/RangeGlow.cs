namespace Kerbstorm;

/// <summary>Makes the thin circle of a booster's range seen from behind the car, and marks who is inside.</summary>
public class RangeGlow(AbilityCircleDrawer circle) : TimedLook
{
    const float OpeningSeconds = 0.15f;

    protected override void Draw(Shot shot)
    {
        float pulse = 0.8f + 0.2f * MathF.Sin(Age * 9), open = Math.Min(Age / OpeningSeconds, 1);
        WaveRings.DrawRing(shot, circle.followTarget, circle.distance, width: 7, Colour, pulse * open);
        foreach (var car in GameController.AllCars)
            if (car != circle.ourCarController && car.Object.IsShown && Vector3.Distance(car.Actor.Position, circle.followTarget.Position) <= circle.distance)
                WaveRings.DrawRing(shot, car.Actor, radius: 2.7f, width: 1, Colour, pulse * open);
    }
}
