namespace Kerbstorm;

/// <summary>Rewards for watching something to its end.</summary>
public static partial class AdvertisementController
{
    /// <summary>One is on screen.</summary>
    public static bool inAd { get; private set; }
}
