namespace Kerbstorm;

/// <summary>The gifts that were taken, by their ids.</summary>
partial class RegimeTrophyPreset
{
    public const string ProgressClaimed = "ProgressClaimed";

    public static List<string> GetClaimedPrizes() => Preferences.Has(ProgressClaimed) ? [.. Preferences.Text(ProgressClaimed).Split('_')] : [];

    public static void SaveNewClaimProgress(string giftId)
    {
        var claimed = GetClaimedPrizes();
        if (!claimed.Contains(giftId))
            SaveSystem.SetString(ProgressClaimed, string.Join('_', claimed.Append(giftId)));
    }
}
