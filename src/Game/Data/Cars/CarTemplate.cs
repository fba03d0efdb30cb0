namespace Kerbstorm;

/// <summary>What is known of a race car without building it.</summary>
public class CarTemplate
{
    /// <summary>Shape of its body.</summary>
    public string Silhouette = "";
    /// <summary>Sound of its engine.</summary>
    public string Engine = "";
    public float WheelRadius = 0.35f;
    public float Mass = 1500;
    public CarConfig CarConfig = new();
}
