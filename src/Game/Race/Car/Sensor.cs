namespace Kerbstorm;

/// <summary>The rays with which a driver looks ahead.</summary>
public struct Sensor
{
    public Actor sensorTransform;
    public int sensorLength;
    public int sensorOffset;
    /// <summary>Between two forward rays, degrees.</summary>
    public float angle;

    public readonly Vector3 GetSensorPoint(Actor actor) => actor.Position + actor.Forward * sensorOffset + actor.Up * 0.5f;

    /// <summary>Whether a car is straight ahead.</summary>
    public readonly bool UpdateEscapeSensor(ref EscapeSensorInfo escape, ref SensorInfo seen, int layerMask, float originYOffset) => throw new NotImplementedException();
}
