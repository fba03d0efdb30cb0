namespace Kerbstorm;

public class RacerCarSkinSettings
{
    public string skinId = "";
    /// <summary>Which of the car's colours.</summary>
    public int colorId;
}
