namespace Kerbstorm;

/// <summary>Looks down on the wheel: it comes in at the start, steps back for a spin and closes in on what is won.</summary>
public sealed class SpinCamera : Actor
{
    const float Pitch = 68, Distance = 46, RestField = 33.6f;

    static readonly Vector3 RestAim = new(0, 0, -.32f);

    public readonly Camera spinCam = new() { FieldOfView = RestField, Near = 20, Far = 120 };

    Vector3 aim;

    public SpinCamera()
    {
        Children = [spinCam];
        Aim(RestAim, 1);
    }

    /// <summary>How much larger than at rest things appear.</summary>
    public float Magnification => RestField / spinCam.FieldOfView;

    public void StartCamera()
    {
        Aim(RestAim, .86f);
        Move(RestAim, 1, 1.75f).Ease(Ease.OutCubic);
    }

    public void PedalFOVOut() => Move(RestAim, .94f, 4);

    public void RewardFollow(Vector3 target) => Move(target, 1.22f, 1.5f);

    public void ResetCamera() => Move(RestAim, 1, .5f);

    Tween Move(Vector3 goal, float magnification, float seconds) => Tween.Start(this, "camera", seconds, () =>
    {
        var from = aim;
        float before = Magnification;
        return share => Aim(Vector3.Lerp(from, goal, share), float.Lerp(before, magnification, share));
    }).Ease(Ease.InOutCubic);

    void Aim(Vector3 target, float magnification)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        aim = target;
        spinCam.FieldOfView = RestField / magnification;
        spinCam.Position = aim + new Vector3(0, sin, -cos) * Distance;
        spinCam.LookAt(aim);
    }
}
