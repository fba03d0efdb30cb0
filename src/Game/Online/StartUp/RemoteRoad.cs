namespace Kerbstorm;

/// <summary>Every level of the player is looked up in the trophy road, so one from outside is taken only when it is whole.</summary>
static class RemoteRoad
{
    const int LegendPoints = 5;

    public static bool HasSoundLevels(BaseRT road) => road.rts.Count == GameData.MaxRegimeLevel
        && road.rts.TrueForAll(level => level is { minValue: > 0 } && level.rTPairs.TrueForAll(IsSound))
        && road.rts.Zip(road.rts.Skip(1)).All(pair => pair.First.minValue < pair.Second.minValue);

    public static bool HasSoundLegend(BaseRT road) => road.legendLevels.Count == LegendPoints && road.legendLevels.TrueForAll(IsSound);

    static bool IsSound(RTPair? gift) => gift is { gapValue: >= 0, coin: >= 0, diamond: >= 0, instantBoosterAmount: >= 0 }
        && gift.vipRtPair is { coin: >= 0, diamond: >= 0, instantBooster: >= 0 } vip
        && AreSound([.. gift.chestTypes, .. vip.chestTypes], Enum.IsDefined)
        && AreSound([.. gift.carCardAmounts, .. vip.carCardAmounts], id => GameData.FindCar(id) != null)
        && AreSound([.. gift.boosterCardAmounts, .. vip.boosterCardAmounts], id => GameData.FindBooster(id) != null)
        && AreSound([.. gift.randomCarCardPairs, .. vip.randomCarCardPairs], Enum.IsDefined)
        && gift.randomBoosterCardAmounts.Concat(vip.randomBoosterCardAmounts).All(cards => cards >= 0);

    static bool AreSound<T>(List<SeriazablePair<T, int>> amounts, Func<T, bool> isKnown) =>
        amounts.TrueForAll(amount => amount is { value: >= 0 } && isKnown(amount.key));
}
