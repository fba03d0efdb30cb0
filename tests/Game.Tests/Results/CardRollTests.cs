using Gift = Kerbstorm.LootOpenedScreen.LootDataAdGift;

namespace Tests;

public class CardRollTests : MenuTest
{
    const int Rolls = 1500;

    /// <summary>In hundredths: coins, diamonds, instant boosters, launches, booster cards, car cards.</summary>
    static void AssertShares(int[] expected, Func<Gift> roll)
    {
        Dice.Seed(1);
        var gifts = Enumerable.Range(0, Rolls).Select(_ => roll()).ToList();
        Func<Gift, int>[] kinds =
        [
            gift => gift.coin,
            gift => gift.diamond,
            gift => gift.instantBooster,
            gift => gift.perfectLaunch,
            gift => gift.booster.value,
            gift => gift.car.value,
        ];
        Assert.All(gifts, gift => Assert.Single(kinds, amountOf => amountOf(gift) > 0));
        foreach (var (amountOf, share) in kinds.Zip(expected))
            Assert.Equal(share, 100.0 * gifts.Count(gift => amountOf(gift) > 0) / Rolls, tolerance: share == 0 ? 0 : 3);
        Assert.All(gifts.Where(gift => gift.car.value > 0), gift =>
        {
            var car = PlayerProfile.GetPlayerCarData(gift.car.key);
            Assert.True(car.isCollected);
            Assert.DoesNotContain(GameData.AllPlayerCarData, other => // it is the one that needs them most
                other.isCollected && other.CarRarity == car.CarRarity && other.carCollectedAmount < car.carCollectedAmount);
        });
    }

    [Theory]
    [InlineData(true, true, new[] { 51, 0, 0, 19, 20, 10 })]
    [InlineData(false, true, new[] { 0, 60, 10, 9, 11, 10 })]
    [InlineData(true, false, new[] { 51, 30, 0, 19, 0, 0 })]
    [InlineData(false, false, new[] { 0, 81, 10, 9, 0, 0 })]
    public void After_a_race_cards_come_only_of_what_the_player_has_and_else_diamonds(bool isFree, bool ownsThings, int[] shares)
    {
        new MadeUpPlayer { Level = 8, Cars = ownsThings ? null : [], Boosters = ownsThings ? null : [] }.Store();
        foreach (var (index, car) in GameData.AllPlayerCarData.Where(car => car.isCollected).Index())
        {
            car.carCollectedAmount += 2 * (index % 5);
            PlayerProfile.SavePlayerCarData(car, false);
        }
        AssertShares(shares, isFree ? EndGameRewards.GetLootDataGainedFree : EndGameRewards.GetLootDataGained);
    }

    [Fact]
    public void The_extra_card_of_a_chest_holds_coins_or_cards_of_what_the_player_has()
    {
        Dice.Seed(1);
        var screen = new LootOpenedScreen { lootData = new() { ChestType = ChestType.Gold } };
        new MadeUpPlayer { Level = 8, Cars = [], Boosters = [] }.Store();
        Assert.All(Enumerable.Range(0, 30), _ => Assert.True(screen.GetLootDataGained().coin > 0));

        new MadeUpPlayer { Level = 8 }.Store();
        var gifts = Enumerable.Range(0, 200).Select(_ => screen.GetLootDataGained()).ToList();
        Assert.InRange(gifts.Count(gift => gift.coin > 0), 80, 120);
        Assert.InRange(gifts.Count(gift => gift.car.value > 0), 45, 75);
        Assert.InRange(gifts.Count(gift => gift.booster.value > 0), 25, 55);
    }
}
