namespace Kerbstorm;

/// <summary>Reads and changes the set-up of a wheel.</summary>
public class PG_WheelCollider : Component
{
    public const float minSpring = 0, maxSpring = 60000, minDamper = 0, maxDamper = 10000;
    /// <summary>The friction curves of the least and the most grip.</summary>
    public const float minExtremumSlip = 0.4f, minExtremumValue = 0.7f, minAsymptoteSlip = 0.6f, minAsymptoteValue = 0.65f;
    public const float maxExtremumSlip = 0.4f, maxExtremumValue = 4.5f, maxAsymptoteSlip = 0.6f, maxAsymptoteValue = 4;

    public PG_WheelColliderConfig WheelConfig;

    WheelCollider? m_WheelCollider;

    public WheelCollider WheelCollider => m_WheelCollider ??= Object.Get<WheelCollider>();
    public RigidBody? RB => field ??= Object.Above<RigidBody>();

    public void UpdateStiffness(float forward, float sideways)
    {
        WheelCollider.ForwardFriction = WheelCollider.ForwardFriction with { Stiffness = forward };
        WheelCollider.SidewaysFriction = WheelCollider.SidewaysFriction with { Stiffness = sideways };
    }

    public void UpdateConfig() => UpdateConfig(WheelConfig);

    /// <summary>The two friction values are only kept: grip is changed through the stiffness.</summary>
    public void UpdateConfig(PG_WheelColliderConfig config)
    {
        if (RB == null)
        {
            Log.Error(new InvalidOperationException("WheelCollider without attached RigidBody"));
            return;
        }
        WheelConfig.ForwardFriction = config.ForwardFriction;
        WheelConfig.SidewaysFriction = config.SidewaysFriction;
        if (!config.IsFullConfig)
            return;
        var wheel = WheelCollider;
        wheel.Mass = config.Mass;
        wheel.Radius = config.Radius;
        wheel.WheelDampingRate = config.WheelDampingRate;
        wheel.SuspensionDistance = config.SuspensionDistance;
        wheel.ForceAppPointDistance = config.ForceAppPointDistance;
        wheel.Center = config.Center;
        wheel.SuspensionSpring = new(
            float.Lerp(minSpring, maxSpring, config.Spring.Clamp()), float.Lerp(minDamper, maxDamper, config.Damper.Clamp()), config.TargetPoint);
    }

    /// <summary>Notes down how the wheel is set up, unless it was in use before.</summary>
    public bool CheckFirstEnable()
    {
        if (m_WheelCollider != null)
            return false;
        var wheel = WheelCollider;
        WheelConfig = new()
        {
            Mass = wheel.Mass,
            Radius = wheel.Radius,
            WheelDampingRate = wheel.WheelDampingRate,
            SuspensionDistance = wheel.SuspensionDistance,
            ForceAppPointDistance = wheel.ForceAppPointDistance,
            Center = wheel.Center,
            Spring = wheel.SuspensionSpring.Spring / maxSpring,
            Damper = wheel.SuspensionSpring.Damper / maxDamper,
            TargetPoint = wheel.SuspensionSpring.TargetPosition,
            ForwardFriction = Share(wheel.ForwardFriction),
            SidewaysFriction = Share(wheel.SidewaysFriction),
        };
        return true;

        static float Share(WheelFrictionCurve grip) => (grip.ExtremumValue - minExtremumValue) / (maxExtremumValue - minExtremumValue);
    }
}
