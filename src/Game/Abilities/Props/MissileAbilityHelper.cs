namespace Kerbstorm;

/// <summary>A homing missile in flight.</summary>
public class MissileAbilityHelper : Actor
{
    public Missile missileAbility = null!;
    public bool move;
    /// <summary>None: it flies straight on.</summary>
    public Actor? target;
    public CarController CarThatFiredThisMissile = null!;
    public Curve SpeedCurve = new((0, 0), (1, 1));
    public float MinSpeed;
    public float MaxSpeed;

    public void Activate() => throw new NotImplementedException();
}
