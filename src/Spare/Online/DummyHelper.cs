namespace Kerbstorm;

public sealed record DummyHelper(string GroupId, string DummyplayerId);
