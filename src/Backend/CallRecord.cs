namespace Backend;

/// <param name="Kind">The name of the call, or of the function that was called.</param>
public sealed record CallRecord(string Kind, object?[] Arguments);
