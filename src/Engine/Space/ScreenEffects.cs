namespace Engine;

/// <summary>What happens to a camera's finished picture. 0 is off.</summary>
public sealed class ScreenEffects
{
    /// <summary>Darker corners, beside those of the surroundings, in this colour.</summary>
    public float Vignette { get; set; }
    public Vector3 VignetteColour { get; set; }
    /// <summary>Colours drift apart towards the edges.</summary>
    public float Fringes { get; set; }
    public float Blur { get; set; }
    /// <summary>Bright things shine over their edges.</summary>
    public float Bloom { get; set; }
    /// <summary>Around 0: less or more than the scene gives.</summary>
    public float Brightness { get; set; }
    public float Contrast { get; set; }
    public float Saturation { get; set; }
}
