namespace Kerbstorm;

/// <summary>Side of the speech bubble.</summary>
public enum SpechDirection { Left, Right }
