namespace Tools;

/// <summary>What the player has must be what they had at the last look, with all that has become due since.</summary>
sealed class Books(Trail trail, Diary diary)
{
    readonly Dues dues = new();
    Goods? held, lasting;
    bool wasDriving;

    /// <summary>None when all is well. It reads the screen too, so it must look just before a restart.</summary>
    public string? Look()
    {
        if (held == null && !PlayerProfile.IsCollectTutorialCompleted)
            return null; // the first lessons lend cars and set the purse
        var news = dues.SinceLastLook();
        return dues.Objection ?? Lost() ?? Unexplained(news);
    }

    string? Lost()
    {
        var before = lasting ?? [];
        lasting = Progress.Lasting();
        return Progress.Compare(before, lasting, (then, now) => now < then) is { } loss ? $"Something is gone: {loss}." : null;
    }

    string? Unexplained(List<Due> news)
    {
        var expected = held;
        held = Progress.Held().With(dues.ChestsSeen);
        if (expected == null)
            return null;
        foreach (var due in news)
        {
            trail.Note($"(due for {due})");
            diary.Note(due);
            expected.With(due.Goods);
            if (due.Draws.Sum(draw => AddDrawn(draw, expected, held)) > 0)
                expected.With(Goods.Coins, due.CoinsForRest);
        }
        AllowForUse(expected, held);
        if (Progress.Compare(expected, held, (right, found) => right != found) is not { } difference)
            return null;
        return $"The books are wrong: {difference}. Due since the last look: {(news.Count == 0 ? "nothing" : string.Join("; ", news))}.";
    }

    /// <summary>To those that have got more than is explained so far. The rest is missing, unless all of them are full.</summary>
    /// <returns>How many had no room.</returns>
    static int AddDrawn(Due.Draw draw, Goods expected, Goods held)
    {
        var takers = draw.Ids.ConvertAll(Goods.CardsOf);
        int left = draw.Count;
        if (draw.Named is { } id && Goods.CardsOf(id) is var named)
        {
            int share = Math.Clamp(draw.Most - expected[named], 0, left);
            expected.With(named, share);
            left -= share;
        }
        foreach (string cards in takers)
        {
            int share = Math.Clamp(held[cards] - expected[cards], 0, left);
            expected.With(cards, share);
            left -= share;
        }
        if (takers.TrueForAll(cards => held[cards] >= draw.Most))
            return left;
        expected.With("cards by chance", left);
        return 0;
    }

    /// <summary>A race uses up the stocks, and lends an instant booster for its hint.</summary>
    void AllowForUse(Goods expected, Goods held)
    {
        bool isDriving = GameController.InGameScene && !GameController.RaceIsEnded;
        if (isDriving || wasDriving)
        {
            expected[Goods.Launches] = Math.Min(expected[Goods.Launches], held[Goods.Launches]);
            if (held[Goods.InstantBoosters] <= Math.Max(1, expected[Goods.InstantBoosters]))
                expected[Goods.InstantBoosters] = held[Goods.InstantBoosters];
        }
        wasDriving = isDriving;
    }
}
