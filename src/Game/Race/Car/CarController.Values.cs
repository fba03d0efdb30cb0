namespace Kerbstorm;

/// <summary>The car's set-up, read from the car itself.</summary>
partial class CarController
{
    public Wheel GetFrontLeftWheel => FrontLeftWheel;
    public Wheel GetFrontRightWheel => FrontRightWheel;
    public Wheel GetRearLeftWheel => RearLeftWheel;
    public Wheel GetRearRightWheel => RearRightWheel;

    public CarConfig GetCarConfig => CarConfig;
    public float GetMaxRPM => MaxRPM;
    public float GetMinRPM => MinRPM;
    public float GetInCutOffRPM => CutOffRPM - CutOffOffsetRPM;

    public float MaxSteerAngle => CarConfig.MaxSteerAngle;
    public DriveType DriveType => CarConfig.DriveType;
    public bool AutomaticGearBox => CarConfig.AutomaticGearBox;
    public Curve? MotorTorqueFromRpmCurve => CarConfig.MotorTorqueFromRpmCurve;
    public float MaxRPM => CarConfig.MaxRPM;
    public float MinRPM => CarConfig.MinRPM;
    public float CutOffRPM => CarConfig.CutOffRPM;
    public float CutOffOffsetRPM => CarConfig.CutOffOffsetRPM;
    public float CutOffTime => CarConfig.CutOffTime;
    public float ProbabilityBackfire => CarConfig.ProbabilityBackfire;
    public float RpmToNextGear => CarConfig.RpmToNextGear;
    public float RpmToPrevGear => CarConfig.RpmToPrevGear;
    public float MaxForwardSlipToBlockChangeGear => CarConfig.MaxForwardSlipToBlockChangeGear;
    public float RpmEngineToRpmWheelsLerpSpeed => CarConfig.RpmEngineToRpmWheelsLerpSpeed;
    public List<float> GearsRatio => CarConfig.GearsRatio;
    public float MainRatio => CarConfig.MainRatio;
    public float ReversGearRatio => CarConfig.ReversGearRatio;
    public float MaxBrakeTorque => CarConfig.MaxBrakeTorque;
    public float TargetSpeedIfBrakingGround => CarConfig.TargetSpeedIfBrakingGround;
    public float BrakingSpeedOneWheelTime => CarConfig.BrakingSpeedOneWheelTime;

    public bool EnableSteerAngleMultiplier => CarDriftConfig.EnableSteerAngleMultiplier;
    public float MinSteerAngleMultiplier => CarDriftConfig.MinSteerAngleMultiplier;
    public float MaxSteerAngleMultiplier => CarDriftConfig.MaxSteerAngleMultiplier;
    public float MaxSpeedForMinAngleMultiplier => CarDriftConfig.MaxSpeedForMinAngleMultiplier;
    public float SteerAngleChangeSpeed => CarDriftConfig.SteerAngleChangeSpeed;
    public float MinSpeedForSteerHelp => CarDriftConfig.MinSpeedForSteerHelp;
    public float OppositeAngularVelocityHelpPower => CarDriftConfig.OppositeAngularVelocityHelpPower;
    public float PositiveAngularVelocityHelpPower => CarDriftConfig.PositiveAngularVelocityHelpPower;
    public float MaxAngularVelocityHelpAngle => CarDriftConfig.MaxAngularVelocityHelpAngle;
    public float AngularVelucityInMaxAngle => CarDriftConfig.AngularVelucityInMaxAngle;
    public float AngularVelucityInMinAngle => CarDriftConfig.AngularVelucityInMinAngle;
    public float HandBrakeForwardStiffness => CarDriftConfig.HandBrakeForwardStiffness;
    public float HandBrakeSidewaysStiffness => CarDriftConfig.HandBrakeSidewaysStiffness;
}
