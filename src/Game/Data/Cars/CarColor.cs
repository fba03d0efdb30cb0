namespace Kerbstorm;

/// <summary>One colour a car can have.</summary>
public class CarColor
{
    /// <summary>Its position in the car's list, as text.</summary>
    public string carColorId = "";
    /// <summary>False: owned from the start.</summary>
    public bool defaultUnlockState;
    public ColorPresetCar colorPreset = new();
}
