namespace Kerbstorm;

/// <summary>What is known of a race car without building it.</summary>
public partial class CarTemplate
{
    /// <summary>Id in <see cref="CarShapes"/>: hull and wheels stand where they are seen.</summary>
    public string Shape = "";
    /// <summary>The kind of body, in words.</summary>
    public string Silhouette = "";
    /// <summary>Sound of its engine.</summary>
    public string Engine = "";
    public float WheelRadius = 0.35f;
    public float Mass = 1500;
    public CarConfig CarConfig = new();
    public CarDriftConfig CarDriftConfig = new()
    {
        SteerAngleChangeSpeed = 120,
        MaxSpeedForMinAngleMultiplier = 500,
        // The low limit of the turning speed is what keeps cars from spinning off the road.
        AngularVelucityInMinAngle = 1,
        AngularVelucityInMaxAngle = 0.1f,
        // Nobody steers a finished car: its rear must grip well enough to stop it in a straight line.
        HandBrakeForwardStiffness = 3,
        HandBrakeSidewaysStiffness = 12,
    };
}
