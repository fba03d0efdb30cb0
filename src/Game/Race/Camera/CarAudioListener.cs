namespace Kerbstorm;

/// <summary>The ears of the race: they ride with the car that the camera follows, and face the way the camera does.</summary>
public class CarAudioListener : Actor
{
    protected override void OnCreated() => ToBack();
    protected override void OnShown() => AudioSource.Listener = this;

    protected override void OnHidden()
    {
        if (AudioSource.Listener == this)
            AudioSource.Listener = null;
    }

    protected override void OnFrame() => Ride();
    // The camera has carried it off meanwhile.
    protected override void OnLateFrame() => Ride();

    void Ride()
    {
        var car = CameraController.Existing?.TargetCar ?? (GameController.InGameScene ? GameController.PlayerCar?.Actor : null);
        if (car.IsAlive())
            Position = car.Position;
    }
}
