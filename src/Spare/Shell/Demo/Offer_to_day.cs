namespace Kerbstorm;

/// <summary>An offer above the rows of the demo shop.</summary>
public sealed record Offer_to_day(int id, Func<Element> template);
