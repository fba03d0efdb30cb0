namespace Kerbstorm;

/// <summary>The player's swipe: the car leaps to the next lane and shoves who is there.</summary>
public partial class CarStrafing : Component
{
    /// <summary>In canvas units.</summary>
    public const float SwipeMinPixelDiff = 50;
    public const float SwipeMaxDuration = 2;
    public const float StrafeAddForceOnCollisionDuration = 1.5f;
    public const float CooldownDuration = 0.5f;
    public const float StrafeForce = 20000;

    public Particles? WindFX;
    public Particles? CarHitDebrisFX;
}
