using SkiaSharp;

namespace Engine;

/// <summary>What happens to a camera's finished picture. 0 is off.</summary>
public sealed class ScreenEffects
{
    /// <summary>Darker corners, beside those of the surroundings, in this colour.</summary>
    public float Vignette { get; set; }
    public Vector3 VignetteColour { get; set; }
    /// <summary>How wide the corners fade in.</summary>
    public float VignetteSoftness { get; set; } = .5f;
    /// <summary>Colours drift apart towards the edges.</summary>
    public float Fringes { get; set; }
    /// <summary>Bands of the picture jump sideways.</summary>
    public float Glitch { get; set; }
    /// <summary>Above 0 the middle swells as behind a round lens; below, it shrinks.</summary>
    public float Bulge { get; set; }
    public float Sharpness { get; set; }
    public float Blur { get; set; }
    /// <summary>Spread over the picture: white is blurred, black stays sharp. None: all is blurred.</summary>
    public SKImage? BlurMask { get; set; }
    /// <summary>Bright things shine over their edges.</summary>
    public float Bloom { get; set; }
    public Vector3 BloomColour { get; set; } = Vector3.One;
    public float BloomReach { get; set; } = .7f;
    /// <summary>From which brightness on things shine, and how far below it that fades in.</summary>
    public float BloomThreshold { get; set; } = .75f;
    public float BloomKnee { get; set; }
    /// <summary>Multiplies the colours: white is off.</summary>
    public Vector3 Tint { get; set; } = Vector3.One;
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

    public bool IsOff => OnlyGrades && Tint == Vector3.One && this is { Brightness: 0, Contrast: 0, Saturation: 0, Exposure: 0, Gamma: 0 };

    /// <summary>Every pixel only changes its own colour, which costs little.</summary>
    public bool OnlyGrades => this is { Vignette: 0, Fringes: 0, Glitch: 0, Bulge: 0, Sharpness: 0, Blur: 0, Bloom: 0, LookUp: null };
}
