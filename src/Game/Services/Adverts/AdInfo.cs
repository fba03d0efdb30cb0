namespace Kerbstorm;

/// <summary>What is known of one advert that was shown.</summary>
/// <param name="Revenue">In US dollars.</param>
public sealed record AdInfo(string UnitId, string Format, string Network, string CreativeId, double Revenue = 0);
