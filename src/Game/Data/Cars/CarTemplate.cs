namespace Kerbstorm;

/// <summary>What is known of a race car without building it.</summary>
public partial class CarTemplate
{
    /// <summary>Id in <see cref="CarShapes"/>: hull and wheels stand where they are seen.</summary>
    public string Shape = "";
    /// <summary>Sound of its engine.</summary>
    public string Engine = "";
    public float WheelRadius = 0.35f;
    public float Mass = 1500;
    public CarConfig CarConfig = new();
    public CarDriftConfig CarDriftConfig = new()
    {
        SteerAngleChangeSpeed = 120,
        // Upgrades add grip at the rear only. With less lock and help than this, a fast car would turn in worse for them and lose time.
        MaxSpeedForMinAngleMultiplier = 1000,
        PositiveAngularVelocityHelpPower = 0.3f,
        // The low limit of the turning speed is what keeps cars from spinning off the road.
        AngularVelucityInMinAngle = 1,
        AngularVelucityInMaxAngle = 0.1f,
        // Nobody steers a finished car: its rear must grip well enough to stop it in a straight line.
        HandBrakeForwardStiffness = 3,
        HandBrakeSidewaysStiffness = 12,
    };
}
