namespace Kerbstorm;

/// <summary>One paint of a car.</summary>
public class ColorPresetCar
{
    public SKColor color = SKColors.White;
    public SKColor spriteColor = SKColors.White;
    public SKColor carSpriteColor = SKColors.White;
    public string colorName = "Factory Paint";
    public float reflectivity = 0.8f;
    public float metallic;
    public float cubeReflectivity = 0.15f;
}
