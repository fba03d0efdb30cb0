namespace Kerbstorm;

/// <summary>The camera behind the cars of a race.</summary>
public partial class CameraController : Singleton<CameraController>
{
    public Camera carCamera = null!;
    public Actor? TargetCar;
    /// <summary>Behind the car and above it, metres.</summary>
    public float distance = 30;
    public float height = 40;
    /// <summary>How fast it follows, per second.</summary>
    public float heightDamping = 3;
    public float rotationDamping;
    /// <summary>Of a standing car, degrees.</summary>
    public int ConstantFieldOfView = 55;
    public bool follow;
    /// <summary>It has reached its car.</summary>
    public bool subscribe;
    public bool otherPlayersFollow;
    public bool passOtherCarsActivated;
    public bool isSlowMotion;
    public Particles? rainParticle;
    public Particles? snowParticle;
    public bool turbo;

    protected override void AwakeSingleton() { }

    public void SetNewTargetCar(Actor car) => throw new NotImplementedException();
    public void ZoomOut(int fieldOfView) => throw new NotImplementedException();
    public void SetNormalView() => ZoomOut(55);
    public void PassOtherCars() => throw new NotImplementedException();
    public void Check() => throw new NotImplementedException();
    public void OnRaceFinished() => throw new NotImplementedException();
    /// <summary>One frame of following; also called by those who move a car by a leap.</summary>
    public void Follow() => throw new NotImplementedException();
    public void StartTurboEffect() => turbo = true;
    public void StopTurboEffect() => turbo = false;
}
