namespace Backend;

/// <summary>The world does not allow this: everything the call has changed is taken back, and the caller gets an error.</summary>
sealed class Refusal(string message) : Exception(message);
