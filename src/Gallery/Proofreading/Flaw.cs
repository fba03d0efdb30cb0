namespace Kerbstorm;

/// <summary>What can be wrong with a page.</summary>
public enum Flaw
{
    Error,
    Warning,
    MissingText,
    KeyShown,
    Placeholder,
    MissingLetter,
    ForeignNumber,
    CutText,
    ShrunkText,
    Overlap,
    ButtonOutside,
    SmallButton,
    /// <summary>Pressing on, as in a double click, does or costs more than was meant.</summary>
    SecondPress,
    /// <summary>A hand that taps on is refused for long.</summary>
    Refusal,
}
