namespace Tools;

/// <summary>Packs for pretend money, and what a VIP gets besides.</summary>
partial class Dues
{
    const int LegendGiftDistance = 100;

    Pack? asked;
    int? purse;
    string vipDay = "", vipMonth = "";

    /// <summary>The purse tells that the pack of the last question was taken.</summary>
    IEnumerable<Due> OfPacks()
    {
        asked = Scenes.Find<PurchaseQuestion>()?.Pack ?? asked;
        int? before = purse;
        purse = Purse.Cents;
        if (purse < before && asked != null)
            yield return new($"the pack {asked.packid}", Bought(asked));
    }

    static Goods Bought(Pack pack)
    {
        var goods = new Goods { [Goods.Coins] = pack.coinAmount, [Goods.Diamonds] = pack.diamondAmount };
        if (GameData.FindCar(pack.carId) is { carRarity: var rarity })
        {
            int level = Math.Clamp(GameData.StreetLevel - GameData.GetExtraLevelOfCar(rarity), 1, GameData.GetMaximumUpgradableLevelOfCar(rarity));
            goods[Goods.CardsOf(pack.carId)] = Math.Max(1, GameData.NeedToCollectThisLevelForCar(level - 1, rarity));
        }
        return goods.WithChests([.. pack.chests, .. pack.vipChest ?? []]);
    }

    IEnumerable<Due> OfVip()
    {
        if (AppPurchaseController.GetVIPPack() is not { } pack || !Preferences.Has(C.VipCycleDate))
            yield break;
        string day = PlayerProfile.GetLastVipDate, month = PlayerProfile.GetVipCycle;
        if (vipDay != "" && vipDay != day)
            yield return new("a VIP's gift of the day", new Goods { [Goods.Diamonds] = pack.diamondAmount }.WithChests(pack.chests));
        if (vipMonth != "" && vipMonth != month)
            yield return new("a VIP's gift of the month", new Goods().WithChests(pack.vipChest!));
        vipDay = day;
        vipMonth = month;

        var claimed = RegimeTrophyPreset.GetClaimedPrizes();
        foreach (var gift in RoadGifts.Points.Select(point => point.vipRtPair))
            if (claimed.Contains(gift.RtPairVipGiftId) && IsNew($"VIP gift {gift.RtPairVipGiftId}"))
                yield return RoadGift(RegimeProfile.OwnForm(gift));
        int legendTrophies = Math.Max(0, Progress.Trophies - GameData.GetMaxTrophySum());
        foreach (int gift in NewSteps("legend gifts", legendTrophies / LegendGiftDistance))
            yield return RoadGift(RoadGifts.PointsOf(GameData.MaxRegimeLevel + 1)[(gift - 1) % 5]);
    }
}
