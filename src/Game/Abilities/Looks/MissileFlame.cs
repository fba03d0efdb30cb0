namespace Kerbstorm;

/// <summary>The flame behind a missile, and its light on the road.</summary>
public class MissileFlame : Soft
{
    protected override void Draw(Shot shot)
    {
        Vector3 nozzle = Position, reach = -Forward * (1 + 0.4f * Noise.Hash((int)(Time.Now * 40), 1)), fire = Tint.Hex(0xFF7A1F);
        shot.Air.Ribbon(shot.View, SoftShape.Flame, nozzle, nozzle + reach * 2.2f, 0.45f, fire, 0.9f, 0.3f);
        shot.Air.Facing(shot.View, SoftShape.Glow, nozzle, new(1.3f), fire, 1);
        shot.Ground.Add(SoftShape.Glow, nozzle - Vector3.UnitY * 0.9f, Right * 1.8f, Forward * 3, fire, 0.8f);
    }
}
