namespace Tests;

public class TableTests : GameTest
{
    static readonly RegimeTrophyPreset shortRoad = new()
    {
        regimeTrophyValues = [new() { levelValue = 1, minValue = 100 }, new() { levelValue = 2, minValue = 250 }, new() { levelValue = 3, minValue = 450 }],
        legendRTPairs = [new(), new(), new(), new(), new()],
    };

    [Theory]
    [InlineData(-5, 1, -5, 100), InlineData(99, 1, 99, 100), InlineData(100, 2, 0, 150), InlineData(449, 3, 199, 200)]
    [InlineData(450, 16, 0, 500), InlineData(949, 16, 499, 500), InlineData(1000, 17, 50, 500)]
    public void Trophies_make_levels(int trophies, int level, int within, int width) => Assert.Equal((level, within, width),
        (shortRoad.GetLevelOfTrophy(trophies), shortRoad.GetLevelPercentageOfTrophy(trophies), shortRoad.GetMaxLevelPercentageOfRegime(trophies)));

    [Theory]
    [InlineData(1, 0, 100), InlineData(3, 250, 450), InlineData(4, 450, 950), InlineData(5, 950, 1450)]
    public void Levels_begin_and_end(int level, int start, int end) =>
        Assert.Equal((start, end), (shortRoad.GetNeededTrophtForThisLevel(level), shortRoad.GetLevelMaxPercentageOfLevels(level)));

    [Fact]
    public void Each_legend_level_has_its_own_copy_of_the_five_gifts()
    {
        Assert.Empty(shortRoad.GetLegendLevelRegimeTrophyValues(15));
        Assert.Equal([1050, 1150, 1250, 1350, 1450], shortRoad.GetLegendLevelRegimeTrophyValues(17)[0].rTPairs.Select(point => point.gapValue));
        Assert.All(shortRoad.legendRTPairs, point => Assert.Equal(0, point.gapValue));
    }

    [Fact]
    public void Stakes_follow_the_coins_and_prizes_are_rounded_to_five()
    {
        var rates = new CoinRatePreset
        {
            BetAmounts = [new() { playerCoin = 0, betAmounts = [42, 41] }, new() { playerCoin = 1000, betAmounts = [500] }],
            coinRates = [new() { polePosition = 1, gainRateOfPoles = [1.5f, 0.5f] }],
        };
        Assert.Equal([750, 250, 0], rates.GetPoleGainAmount(1, 1000)[500]);
        Assert.Equal([65, 60], rates.GetPoleGainAmount(1, 999).Values.Select(prizes => prizes[0]));
        Assert.Equal((42, 500), (rates.GetLootCoinAmount(1000), rates.GetLootCoinAmount(1001)));
    }

    [Theory]
    [InlineData(CarRarity.Common, 4, 172), InlineData(CarRarity.Rare, 2, 139), InlineData(CarRarity.Epic, 4, 372), InlineData(CarRarity.Legend, 4, 583)]
    public void Growth_by_rarity(CarRarity rarity, int level, int growth) => Assert.Equal(growth, GameData.GetLevelPercentage(rarity, level));

    [Fact]
    public void Figures_of_the_garage()
    {
        Assert.Equal((290, 253), (GameData.GetLevelTorque(250.9f, 3), GameData.GetCarSpeed(400, 7000)));
        Assert.Equal(152.35457f, GameData.GetCarAcceleration(400, 0.35f), 0.001f);
    }

    [Theory]
    [InlineData("Player", "Player"), InlineData("0123456789", "0123456789"), InlineData("0123456789Ann", "Ann")]
    [InlineData("0123456789An\nn", "Ann"), InlineData("0123456789A name that goes on and on", "A name that goes")]
    public void A_name_is_shown_as_one_short_line(string stored, string shown) => Assert.Equal(shown, GameData.GetDisplayName(stored));
}
