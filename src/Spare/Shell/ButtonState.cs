namespace Kerbstorm;

/// <summary>What a button says, and in which colours.</summary>
public sealed record ButtonState(Phrase ButtonStr, ButtonKind ColorBlock);
