namespace Kerbstorm;

/// <summary>Drives a car by hand, in place of its driver: with the controls on the screen, or with the arrows and Space.</summary>
public class UserControl : Component
{
    static UserControl() => Statics.EmptiedBy(() => CurrentUIControl = null);

    public static IUserControl? CurrentUIControl { get; set; }

    public CarController ControlledCar { get; private set; } = null!;
    public float Horizontal { get; private set; }
    public float Vertical { get; private set; }
    public bool Brake { get; private set; }

    protected override void OnCreated() => ControlledCar = Object.Get<CarController>();
    protected override void OnDestroyed() => CurrentUIControl = null;

    protected override void OnStarted() => ControlledCar.PositioningCar.OnFinishRaceAction += () =>
    {
        Object.Attach(new DriftAIControl());
        Enabled = false;
    };

    protected override void OnFrame()
    {
        if (GameController.InPause)
            Drive(0, 0, brake: false);
        else if (CurrentUIControl is { ControlInUse: true } screen)
            Drive(screen.GetHorizontalAxis, screen.GetVerticalAxis, brake: false);
        else
            Drive(Axis(Key.Left, Key.Right), Axis(Key.Down, Key.Up), Keyboard.IsHeld(Key.Space));
    }

    void Drive(float horizontal, float vertical, bool brake)
    {
        Horizontal = horizontal;
        Vertical = vertical;
        Brake = brake;
        ControlledCar.UpdateControls(horizontal, vertical, brake);
    }

    static float Axis(Key less, Key more) => (Keyboard.IsHeld(more) ? 1 : 0) - (Keyboard.IsHeld(less) ? 1 : 0);
}
