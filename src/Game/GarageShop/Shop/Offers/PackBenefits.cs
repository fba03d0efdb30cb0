namespace Kerbstorm;

/// <summary>The lines in which offers list what they bring.</summary>
static class PackBenefits
{
    public static BenefitLine Coins(int amount) =>
        Line(new ShopPackCoin().SetCoinPack(amount, isBundled: true), "", PackLooks.Counted("Shop_CoinCount", amount));

    public static BenefitLine Diamonds(int amount, string key = "Shop_DiamondCount") =>
        Line(new ShopPackCoin(isDiamonds: true).SetCoinPack(amount, isBundled: true), PackLooks.Times(amount), PackLooks.Counted(key, amount));

    /// <param name="prepared">What they hold is promised below.</param>
    public static BenefitLine Chests(SeriazablePair<ChestType, int> entry, List<LootData> prepared, string key = "Shop_ChestCount") =>
        Line(new ShopPackLoot().SetLootPack([entry]), PackLooks.Times(entry.value), PackLooks.Chests(entry, key), Promised(prepared));

    static BenefitLine Line(PackPart goods, string amount, string headline, params string[] details) =>
        new(goods.Tones, goods.Prize.Picture, amount, headline, details);

    static string[] Promised(List<LootData> prepared) => ChestPromise.Of(prepared) is { } promise
        ? [PackLooks.CardTotal(promise, prepared.Count), PackLooks.GetBestCarCardType(promise)]
        : [];
}
