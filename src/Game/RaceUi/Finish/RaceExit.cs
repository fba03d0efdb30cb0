namespace Kerbstorm;

/// <summary>The sponsor breaks around the end of a race.</summary>
static class RaceExit
{
    const float BannerSeconds = 2;

    public static bool RefuseWithoutBreak()
    {
        if (AdvertisementController.IsRewardedVideoAvailable())
            return false;
        Cue.Play("refused");
        GameUiController.Instance?.ShowNoAddPopup();
        return true;
    }

    /// <summary>Offers the pack that ends the breaks, once in a player's life, and goes on when that is answered.</summary>
    /// <param name="hadBreak">The player has just watched one for a reward.</param>
    public static void OfferNoBreaks(bool hadBreak, Action then)
    {
        if (!IsOfferDue(hadBreak))
        {
            then();
            return;
        }
        var offer = GameUiController.Instance!.ShowNoMoreAdPopup();
        offer.Cancelled += then;
        offer.Active = true;
    }

    /// <inheritdoc cref="OfferNoBreaks" path="/param"/>
    public static void Leave(bool hadBreak, Action destination)
    {
        IntersitialScene.ShowAd = AreBreaksDue(hadBreak) && AdvertisementController.CanShowIntersitial();
        IntersitialScene.OnCompleted = destination;
        if (IntersitialScene.ShowAd)
            AdBanner.SpawnAdBanner(BannerSeconds, LoadTransit);
        else
            LoadTransit();
    }

    /// <inheritdoc cref="OfferNoBreaks" path="/param"/>
    public static bool IsOfferDue(bool hadBreak) => AreBreaksDue(hadBreak) && !PlayerProfile.ShowedBuyNoMoreAdPopup;

    static void LoadTransit() => Scenes.Load(IntersitialScene.SceneName);

    static bool AreBreaksDue(bool hadBreak) =>
        PlayerProfile.RaceCount >= GameData.IntersitialMinRaceCount
        && !PlayerProfile.NOADS
        && !PlayerProfile.IsAnyConsumbalePurchased
        && !hadBreak;
}
