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
    /// <summary>The second half of a double click does more than the first.</summary>
    SecondPress,
    /// <summary>A hand that taps on is refused for long.</summary>
    Refusal,
}
