namespace Kerbstorm;

/// <summary>The game cannot start on this folder. Its message is one sentence for the player.</summary>
public sealed class DataFolderException(string message, Exception cause) : Exception(message, cause);
