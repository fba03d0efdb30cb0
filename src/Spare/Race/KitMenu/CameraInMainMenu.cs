namespace Kerbstorm;

/// <summary>On the camera of the small menu: blurred behind the windows, sharp and close while a car is picked.</summary>
public class CameraInMainMenu : Singleton<CameraInMainMenu>
{
    const float DragFactor = 5;

    public Actor PositionInSelectCarMenu = null!;
    public float ChangePositionSpeed = 10, ChangeRotationLerpSpeed = 5, ChangeBlurSpeed = 0.5f, RotateSensitivityInMenu = 5;

    (Vector3 Position, Quaternion Rotation, float Blur) usual;
    bool isMoving;

    public bool InCarSelectMenu { get; private set; }
    /// <summary>Degrees a frame by which the player turns the car.</summary>
    public float CurrentSpeedRotate { get; private set; }

    Camera Camera => (Camera)Object;

    protected override void AwakeSingleton() => usual = (Camera.Position, Camera.Rotation, Camera.Effects.Blur);

    public void SetCarSelectMenu(bool value)
    {
        InCarSelectMenu = value;
        StopRoutines();
        Run(value ? MoveTo(PositionInSelectCarMenu.Position, PositionInSelectCarMenu.Rotation) : MoveTo(usual.Position, usual.Rotation));
    }

    IEnumerator<Wait> MoveTo(Vector3 place, Quaternion rotation)
    {
        isMoving = true;
        while (place - Camera.Position is var way && way.LengthSquared() >= 1e-10f)
        {
            Camera.Position = Vector3.Lerp(Camera.Position, place, (ChangePositionSpeed * Time.Delta / way.Length()).Clamp());
            Camera.Rotation = Quaternion.Slerp(Camera.Rotation, rotation, (Time.Delta * ChangeRotationLerpSpeed).Clamp());
            yield return Wait.Frame;
        }
        isMoving = false;
    }

    protected override void OnFrame()
    {
        Camera.Effects.Blur = Steering.MoveTowards(Camera.Effects.Blur, InCarSelectMenu ? 0 : usual.Blur, ChangeBlurSpeed * Time.Delta);
        if (!InCarSelectMenu || isMoving)
            return;
        float drag = Pointer.IsDown ? DragFactor : 0;
        CurrentSpeedRotate = Steering.MoveTowards(CurrentSpeedRotate, Pointer.Movement.X * drag,
            Time.Delta * RotateSensitivityInMenu * MathF.Max(1, drag));
    }
}
