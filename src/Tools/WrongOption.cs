namespace Tools;

/// <summary>Its message says how the option is written.</summary>
sealed class WrongOption(string message) : ArgumentException(message);
