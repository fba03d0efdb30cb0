namespace Kerbstorm;

/// <summary>One skin a car can have.</summary>
public class CarSkin
{
    public string skinId = "";
    /// <summary>It takes the car's colour.</summary>
    public bool isColorable;
    public string skinName = "";
    public Picture? skinSprite;
    public int DiamondAmount;
    public CarLivery skin = new();
}
