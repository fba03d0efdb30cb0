namespace Tools;

/// <summary>Holds the store against what it was at the last look, and against the fees, prices and rewards that the game has recorded since.</summary>
sealed class Books
{
    // Coins from the cards after a league are recorded twice: when they are booked, and with the payout.
    const string Booking = "endGameRewards", Payout = "raceCoin";

    readonly HashSet<string> paidChests = [];
    Dictionary<string, int> lasting = [];
    List<LootData> chests = [];
    EventRecord.Entry? lastRead;
    (int Coins, int Diamonds)? purse;
    int bookedCoins;

    /// <summary>None when all is well. What was recorded is gone after a restart, so it must look just before one.</summary>
    public string? Look()
    {
        var news = EventRecord.Entries.Reverse().TakeWhile(entry => !ReferenceEquals(entry, lastRead)).ToList();
        lastRead = news.FirstOrDefault() ?? lastRead;
        if (purse == null && !PlayerProfile.IsCollectTutorialCompleted)
            return null; // the first lessons lend cars and set the purse
        if (purse == null)
            news.Clear();
        return Unexplained(news) ?? WrongPayout(news) ?? WrongChest(news) ?? Lost();
    }

    static IEnumerable<int> Changes(IEnumerable<EventRecord.Entry> news, string resource) => news
        .Where(entry => resource.Equals(entry["resource_name"] as string, StringComparison.OrdinalIgnoreCase))
        .Select(entry => (int)entry["change_amount"]!);

    string? Unexplained(List<EventRecord.Entry> news)
    {
        var before = purse;
        purse = (PlayerProfile.Coin, PlayerProfile.Diamond + PlayerProfile.GetEndGameRewardData().diamondAmount);
        int coinChange = Changes(news.Where(entry => entry["context"] is not Booking), "coin").Sum();
        if (before is not var (coins, diamonds) || purse == (coins + coinChange, diamonds + Changes(news, "diamond").Sum()))
            return null;
        return $"Coins and diamonds went from {before} to {purse}. Recorded meanwhile:\n{string.Join('\n', news)}";
    }

    string? WrongPayout(List<EventRecord.Entry> news)
    {
        int before = bookedCoins;
        bookedCoins = PlayerProfile.GetEndGameRewardData().coinAmount + PlayerProfile.MemoryCoin;
        int paid = Changes(news.Where(entry => entry["context"] is Payout), "coin").Sum();
        return paid == Math.Max(0, before - bookedCoins) ? null : $"Of {before} booked coins {paid} were paid, and {bookedCoins} are left.";
    }

    string? WrongChest(List<EventRecord.Entry> news)
    {
        var before = chests;
        chests = [.. LootProfile.Unopened];
        if (chests.Find(chest => paidChests.Contains(chest.lootId)) is { } again)
            return $"A {again.ChestType} chest that was paid is there again.";
        var gone = before.ExceptBy(chests.Select(chest => chest.lootId), chest => chest.lootId).ToList();
        paidChests.UnionWith(gone.Select(chest => chest.lootId));
        bool isPaid = Changes(news, "coin").Where(change => change > 0).Sum() >= gone.Sum(chest => chest.giftCoin);
        return isPaid ? null : $"A {gone[0].ChestType} chest is gone, and its {gone[0].giftCoin} coins were not paid.";
    }

    string? Lost()
    {
        var before = lasting;
        lasting = Progress.Lasting();
        return Progress.Compare(before, lasting, (then, now) => now < then) is { } loss ? $"Something is gone: {loss}." : null;
    }
}
