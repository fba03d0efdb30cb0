namespace Kerbstorm;

/// <summary>Steering by two buttons on the screen.</summary>
public class MobileDirectionInput : Element
{
    const float Nudge = 10; // per second of the frame in which a button goes down

    public readonly DirectionButton leftButton, rightButton;
    public CarController playerCarController = null!;
    public DriftAIControl driftAIControl = null!;

    public MobileDirectionInput()
    {
        KeepsDirection = true;
        Children =
        [
            leftButton = new DirectionButton { Left = Space.Edge, OnButtonPressing = HandlePressedLeftButton, OnButtonExit = HandleUpLeftButton },
            rightButton = new DirectionButton { Right = Space.Edge, Rotation = 180, OnButtonPressing = HandlePressedRightButton, OnButtonExit = HandleUpRightButton },
        ];
    }

    protected override void OnCreated()
    {
        playerCarController = GameController.PlayerCar;
        driftAIControl = playerCarController.Object.Get<DriftAIControl>();
    }

    public void HandlePressedLeftButton() => driftAIControl.horizontalAxis -= Nudge * Time.Delta;
    public void HandlePressedRightButton() => driftAIControl.horizontalAxis += Nudge * Time.Delta;
    public void HandleUpLeftButton() => driftAIControl.horizontalAxis = 0;
    public void HandleUpRightButton() => driftAIControl.horizontalAxis = 0;
}
