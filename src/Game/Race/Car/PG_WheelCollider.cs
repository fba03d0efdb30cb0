namespace Kerbstorm;

/// <summary>Changes the set-up of a wheel.</summary>
public class PG_WheelCollider : Component
{
    public PG_WheelColliderConfig WheelConfig;

    public WheelCollider WheelCollider => throw new NotImplementedException();

    public void UpdateStiffness(float forward, float sideways) => throw new NotImplementedException();
    public void UpdateConfig(PG_WheelColliderConfig config) => throw new NotImplementedException();
    public void UpdateConfig() => UpdateConfig(WheelConfig);
    public bool CheckFirstEnable() => throw new NotImplementedException();
}
