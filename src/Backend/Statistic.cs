namespace Backend;

public sealed record Statistic(string Name, int Value);
