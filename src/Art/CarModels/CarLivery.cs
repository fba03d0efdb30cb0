namespace Kerbstorm;

/// <summary>What is painted on a car's body, and in which two colours.</summary>
public class CarLivery
{
    public string Pattern = "";
    public SKColor Main;
    public SKColor Second;
}
