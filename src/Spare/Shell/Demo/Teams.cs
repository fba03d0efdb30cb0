namespace Kerbstorm;

/// <summary>One team of the demo list.</summary>
/// <param name="typeteam">"close" for one that takes nobody.</param>
public sealed record Teams(
    int id,
    string titleteam,
    string sloganteam,
    Picture flagteam,
    string membersteam,
    int pointsteam,
    string typeteam,
    string countryteam);
