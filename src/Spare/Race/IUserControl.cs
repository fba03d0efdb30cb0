namespace Kerbstorm;

/// <summary>Controls on the screen with which a car is driven by hand.</summary>
public interface IUserControl
{
    float GetHorizontalAxis { get; }
    float GetVerticalAxis { get; }
    bool ControlInUse { get; }
}
