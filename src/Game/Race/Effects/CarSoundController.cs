namespace Kerbstorm;

/// <summary>Engine, tyres and crashes of one car.</summary>
public class CarSoundController : Component
{
    public float PitchOffset = 0.5f;
    public float MinSlipSound = 0.15f;
    public float MaxSlipForSound = 1;
    public CarController CarController = null!;

    public float MaxRPM => CarController.GetMaxRPM;
    public float EngineRPM => CarController.EngineRPM;

    /// <summary>Whether the camera follows this car.</summary>
    public void SetCarSoundStates(bool state) => throw new NotImplementedException();
    public void HandleCollisionSound(CarController collidedCar, Contact collision) => throw new NotImplementedException();
    public void PlayBackfire() { }
}
