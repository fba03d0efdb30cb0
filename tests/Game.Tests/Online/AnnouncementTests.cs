namespace Tests;

public sealed class AnnouncementTests : OnlineTest
{
    static BaseRT BuiltInRoad() => Json.Copy(new BaseRT
    {
        rts = GameData.GetAllRegimeTrophyDatas(),
        legendLevels = Assets.Find<RegimeTrophyPreset>("Balance/UpgradeRates/RegimeTrophyValues")!.legendRTPairs,
    });

    [Fact]
    public void A_trophy_road_is_taken_only_when_it_is_whole()
    {
        LaunchToMenu();
        (bool Levels, bool Legend, Action<BaseRT> Change)[] cases =
        [
            (false, false, road =>
            {
                road.rts = [];
                road.legendLevels = [];
            }),
            (false, true, road => road.rts.RemoveAt(3)),
            (false, true, road => road.rts[5].minValue = road.rts[4].minValue),
            (false, true, road => road.rts[2] = null!),
            (false, true, road => road.rts[0].rTPairs[0].carCardAmounts = [new("no such car", 1)]),
            (true, false, road => road.legendLevels[1].vipRtPair.diamond = -1),
            (true, true, _ => { }),
        ];
        foreach (var (number, (levels, legend, change)) in cases.Index())
        {
            var road = BuiltInRoad();
            road.rts[0].name = road.legendLevels[0].rtPairGiftId = $"case {number}";
            change(road);
            Service.TitleData["ProgressNormal3"] = Service.TitleData["ProgressLegend2"] = Json.Write(road);
            Show(new SceneObject()).Attach(new SyncController { Enabled = false }).InitRemoteDatas(() => SyncController.Existing!.Object.Destroy());
            Play(.2f);
            Assert.Equal((levels, legend), (BuiltInRoad().rts[0].name == $"case {number}", BuiltInRoad().legendLevels[0].rtPairGiftId == $"case {number}"));
        }
    }

    [Theory, InlineData("1", true), InlineData("2", false)]
    public void Each_announcement_stands_or_falls_by_itself(string listedBuild, bool isTestBuild)
    {
        var running = GameData.GetCurrentVersionData();
        Service.TitleData["AndroidTestVersions"] = $$"""[{"versionNumber": "{{running.versionNumber}}", "buildNumber": "{{listedBuild}}"}]""";
        Service.TitleData["DailyRewardDatas"] = "{broken";
        Service.TitleData["ShopFreeCoinDatas"] = """{"dailyRewardDatas": [{"coin": 77}]}""";
        Service.TitleData["ShopFreeLootDatas"] = isTestBuild ? "{}" : """{"dailyRewardDatas": [null]}""";
        Service.TitleData["WatchAndWinDatas"] = """{"dailyRewardDatas": [{"chests": [{"key": 2, "value": 3}]}]}""";
        Launch();
        running = GameData.GetCurrentVersionData();
        running.buildNumber = "1";
        ReachMenu();

        Assert.Equal(isTestBuild, AppPurchaseController.TestVersion);
        Assert.Equal(running.versionNumber, Assert.Single(VersionAsset.playfabVersions).versionNumber);
        Assert.Equal(28, GameData.GetDefaultDailyRewardDatas().dailyRewardDatas.Count);
        Assert.Equal(77, GameData.GetDailyFreeCoinReward().dailyRewardDatas.Single().coin);
        Assert.NotNull(GameData.GetDailyFreeLootData().dailyRewardDatas[0]);
        Assert.Equal(ChestType.Gold, GameData.GetDefaultWatchAndWinDatas().dailyRewardDatas.Single().chests.Single().key);
    }

    [Fact]
    public void The_service_knows_every_flag_and_what_the_shop_asks_for_and_its_texts_lead_to_no_other_picture()
    {
        Assert.Equal(GameData.GetAllFlagSprites().Select(flag => flag.Name).Order(), Service.Flags.Order());
        Assert.Empty("specialbundle starter_pack diamondpack_5 coinpack_150000 noad".Split(' ').Except(Service.Catalog.Select(item => item.ItemId)));
        Assert.Single(Service.Catalog, item => item.CustomData.Contains("\"Subscription\""));

        Assert.Equal("us", GameData.GetNewFlag("../Sprites/Chests/Gold")!.Name);
        Assert.Null(GameData.GetChestSprite("../../NewFlags/de"));
    }

    [Theory]
    [InlineData(null, true, true, false)]
    [InlineData("""{"TutorialMessageBoxShow": "no", "GetNameInput": "no"}""", false, true, false)]
    [InlineData("""{"GetNameInput": "No", "PlayLoginButton": "Yes"}""", true, false, true)]
    [InlineData("{broken", true, true, false)]
    public void Switches_come_from_a_file(string? file, bool boxes, bool name, bool login)
    {
        if (file != null)
            File.WriteAllText(Path.Combine(Folder, "switches.json"), file);
        Launch();
        Play(.1f);
        Assert.Equal((boxes, name, login), (FirebaseAbController.ShowTutorialMessageBoxes, FirebaseAbController.GetNameInput,
            FirebaseAbController.PlayLoginButton));
    }
}
