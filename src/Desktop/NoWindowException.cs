namespace Desktop;

/// <summary>There is no screen, or nothing that draws on it. Its message is for the player.</summary>
public sealed class NoWindowException(string message) : Exception(message);
