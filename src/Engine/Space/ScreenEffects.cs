using SkiaSharp;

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
    /// <summary>1 doubles every colour, -1 halves it.</summary>
    public float Exposure { get; set; }
    /// <summary>Above 0 the middle tones get lighter; black and white stay.</summary>
    public float Gamma { get; set; }

    /// <summary>
    /// Replaces every colour. A strip of 256 × 16 pixels holds 16 squares: in each, red grows to the right and green
    /// downwards; blue grows from square to square.
    /// </summary>
    public SKImage? LookUp { get; set; }
    public float LookUpAmount { get; set; } = 1;

    public bool IsOff => this is { Vignette: 0, Fringes: 0, Blur: 0, Bloom: 0, Brightness: 0, Contrast: 0, Saturation: 0, Exposure: 0, Gamma: 0, LookUp: null };
}
