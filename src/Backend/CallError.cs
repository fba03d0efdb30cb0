namespace Backend;

/// <summary>Why a call failed.</summary>
public sealed record CallError(string Message = "");
