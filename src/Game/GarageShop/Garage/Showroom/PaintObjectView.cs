namespace Kerbstorm;

/// <summary>One paint on the showroom's shelf.</summary>
public sealed class PaintObjectView(CarColor colour, bool isFactory)
    : PaintPot(Texts.Find("StreetCarBalances", colour.colorPreset.colorName), colour.colorPreset.spriteColor, isFactory)
{
    public string paintID => colour.carColorId;
    public ColorPresetCar colorPresetCar => colour.colorPreset;

    public void SetLockedState(bool isLocked) => IsLocked = isLocked;
}
