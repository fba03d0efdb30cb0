namespace Kerbstorm;

/// <summary>The lamp of a mine and the warning that it throws on the road.</summary>
public class MineLight : TimedLook
{
    const float RippleSeconds = 0.8f;

    protected override void Draw(Shot shot)
    {
        Vector3 ground = Position + Up * 0.06f, lamp = ground + Up * 0.6f;
        float ripple = Age / RippleSeconds % 1, radius = 1.5f + 1.8f * ripple;
        shot.Ground.Add(SoftShape.Glow, ground, Right * 4, Forward * 4, Colour, 1);
        shot.Ground.Add(SoftShape.Ring, ground, Right * radius, Forward * radius, Colour, 1 - ripple);
        shot.Air.Facing(shot.View, SoftShape.Glow, lamp, new(2.4f), Colour, 1);
        float far = Tint.Smooth(14, 30, Vector3.Distance(shot.View.Eye, lamp)); // from close by the beacon would hide the road
        shot.Air.Ribbon(shot.View, SoftShape.Band, lamp, lamp + Up * 5, 0.2f, Colour, 0.8f * far, 0);
    }
}
