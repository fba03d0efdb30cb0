using System.Text.RegularExpressions;
using SkiaSharp;

namespace Tests;

public class CatalogueTests : GameTest
{
    [Fact]
    public void Tables_are_read_with_all_they_refer_to()
    {
        var car = GameData.FindCar("s_1")!;
        Assert.Equal((25, 9, 11), (GameData.AllAvailableCars.Count, GameData.AllAbilities.Count, GameData.AllTracks.Count));
        Assert.Equal(("s_1", 260, 1430), (car.Name, car.GetPower, car.GetMass));
        Assert.Equal(0.8f, car.GetCarConfig.MotorTorqueFromRpmCurve!.Evaluate(2.5f), 0.001f);
        Assert.Equal(SKColor.Parse("28B8D5"), car.carColors[0].colorPreset.color);
        Assert.Equal("CarSkins/s_1/default", GameData.GetCarSprite("s_1", "default")!.Path);
        Assert.Same(GameData.AllRegimes[0], GameData.AllTracks.First(track => track.Name == "PierLoop").m_RegimeSettings);
        Assert.Equal("Zoe", GameData.GetLeagues().BossLeagues.First(league => league.boss!.bossCar!.m_CarId == "s_63").boss!.bossName);
    }

    [Theory]
    [InlineData("en", "NIL BAPTISTE")]
    [InlineData("tr", "NİL BAPTISTE")]
    public void A_boss_is_named_in_capitals_as_the_readers_write_them(string code, string names)
    {
        Texts.Language = Texts.Languages.Single(language => language.Code == code);
        Assert.Equal(names, string.Join(' ', GameData.GetLeagues().BossLeagues.Skip(5).Take(2).Select(league => league.boss!.NameInCapitals)));
    }

    [Fact]
    public void A_perk_promises_the_shares_of_its_table_in_every_language()
    {
        foreach (var language in Texts.Languages)
        {
            Texts.Language = language;
            foreach (var perk in GameData.GetAllPerks())
                foreach (Match promised in Regex.Matches(Texts.Find("Perks", perk.perkId), @"\d+(?=\s?%)|(?<=%)\d+"))
                    Assert.Contains(int.Parse(promised.Value), SharesOf(perk.perkTemplate));
        }
    }

    static IEnumerable<int> SharesOf(PerkTemplate perk)
    {
        float share = perk.Fields.Where(field => field.Key.Contains("ercentage")).Sum(field => field.Value.GetSingle());
        yield return (int)MathF.Round(share * 100);
        if (perk.Kind == nameof(MoreTimePerk) && perk.Texts("idOfBoosters").Contains("slick_1")) // who slides gets a share of the oil's own time
        {
            var oil = GameData.FindBooster("slick_1")!;
            yield return (int)MathF.Round(share * 100 * oil.DefaultDurationAtPlayer / oil.DefaultDurationAtOpponent);
        }
    }
}
