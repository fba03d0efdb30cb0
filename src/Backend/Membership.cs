namespace Backend;

public sealed record Membership(EntityKey Group, string GroupName, IReadOnlyList<string> Roles);
