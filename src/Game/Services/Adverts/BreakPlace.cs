namespace Kerbstorm;

/// <summary>Where a sponsor break is offered, in the words with which it is reported.</summary>
/// <param name="Report">Its names at the online service. Without them it counts there as the offer before it.</param>
public sealed record BreakPlace(
    string EventName, string Screen, BreakKind Kind = BreakKind.Card, PlayfabReportObject? Report = null);
