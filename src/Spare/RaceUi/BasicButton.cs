namespace Kerbstorm;

/// <summary>A pedal: it tells when it goes down and when it comes up.</summary>
public class BasicButton : Element
{
    public Action? Down, Up;
    public Action<BasicButton>? Released;
    /// <summary>Its first press has been reported.</summary>
    public bool pressedGaze;

    public BasicButton()
    {
        PointerDown = PressDown;
        PointerUp = Release;
    }

    void PressDown()
    {
        Down?.Invoke();
        if (!pressedGaze)
            AnalyticController.RaceGuiEvent("GasPedal");
        pressedGaze = true;
    }

    void Release()
    {
        Up?.Invoke();
        Released?.Invoke(this);
    }
}
