namespace Kerbstorm;

/// <summary>Under which names the online service counts a sponsor break.</summary>
public sealed record PlayfabReportObject(string PlacementId, string RewardId);
