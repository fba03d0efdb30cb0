namespace Kerbstorm;

/// <summary>Drives a car along its lane, the player's too.</summary>
public partial class DriftAIControl : AIControlBase
{
    public bool NeedBrake;
    public AiConfig AiConfig = null!;
    public bool TutorialModeOn;
    public RegimeSettings? TutorialRegimeSettings;
    public int SensorLayerMask;
    public float SensorOriginYOffset;
    public Sensor sensor;
    public float speedCross = 1;
    public float LookAheadSpeedFactor = 0.9f;
    public CarController Car = null!;
    public RoutePoint TargetPoint1;
    public RoutePoint TargetPoint2;
    public Vector3 TargetPoint;
    public LaneType assignedLaneType;
    /// <summary>The car has begun to drive.</summary>
    public bool departure;
    public bool departureFinish;
    public bool OverrideDepartureAccelSensitivity;
    public float departureAccelerationSensivityMultiplier;
    public float DragMultiplier = 1;
    /// <summary>Hold still.</summary>
    public bool stop;
    public bool leftOpen;
    public bool rightOpen;
    public bool forwardOpen;
    public bool tutorialTurboTrigger;
    public float horizontalAxis;
    public float verticalTouch;
    public bool inAutoPilot;

    public float MaxSpeed => AiConfig.MaxSpeed * speedCross;
    public float MinSpeed => AiConfig.MinSpeed;
    public float AccelSensitivity => AiConfig.AccelSensitivity;
    public float BrakeSensitivity => AiConfig.BrakeSensitivity;
    public float LookAheadForTargetOffset1 => AiConfig.OffsetToFirstTargetPoint;
    public float LookAheadForTargetOffset2 => AiConfig.OffsetToSecondTargetPoint;
    public float LookAheadForTargetFactor1 => AiConfig.SpeedFactorToFirstTargetPoint;
    public float LookAheadForTargetFactor2 => AiConfig.SpeedFactorToSecondTargetPoint;
    public float LookAngleSppedFactor => AiConfig.LookAngleSppedFactor;
    public float SetSteerAngleSensitivity => AiConfig.SetSteerAngleSensitivity;

    public PositioningCar PositioningCar => Car.PositioningCar;
    public RigidBody RB => Car.RB;
    public WaypointCircuit Circuit => PositioningCar.Circuit;
    public bool CarInRage => Car.CarAbilityController?.dontStopifCarisInfrontOfthisCar ?? false;

    public void SwitchToNextLane(bool toRight) => throw new NotImplementedException();
}
