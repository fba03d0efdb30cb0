namespace Backend;

/// <summary>A newer version has changed the tables of a file. It is whole, and has been left as it is.</summary>
public sealed class NewerVersionException : Exception;
