namespace Kerbstorm;

/// <summary>An area of the race's screen that tells the player's driver where it is touched.</summary>
public class TouchUiController : Element
{
    const float DeadZone = 0.15f;

    DriftAIControl driver = null!;
    bool isTouched;

    public TouchUiController()
    {
        PointerDown = () =>
        {
            isTouched = true;
            driver.inAutoPilot = false;
        };
        PointerUp = () => isTouched = false;
    }

    protected override void OnCreated() => driver = GameController.PlayerCar.DriftAIControlComponent!;

    protected override void OnFrame()
    {
        if (isTouched)
        {
            float share = Pointer.Position.X / Canvas.Size.X, axis = share > 0.5f ? share : share - 1;
            driver.verticalTouch = 1;
            driver.horizontalAxis = Math.Abs(axis) <= DeadZone ? 0 : Math.Clamp(axis, -1, 1);
        }
        else if (!driver.inAutoPilot)
            driver.verticalTouch = driver.verticalTouch.Clamp();
    }
}
