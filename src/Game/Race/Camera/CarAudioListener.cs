namespace Kerbstorm;

/// <summary>The ears of the race: they ride with the car that the camera follows.</summary>
public class CarAudioListener : Actor
{
}
