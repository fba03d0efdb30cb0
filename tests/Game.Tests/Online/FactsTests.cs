namespace Tests;

public sealed class FactsTests : OnlineTest
{
    [Fact]
    public void In_the_menu_the_shop_knows_its_packs_and_the_record_knows_the_player()
    {
        LaunchToMenu();
        PlayerProfile.Diamond = 12;
        Preferences.Set("DailyRewardEndofTime", Clock.Write(Clock.Now.AddDays(3)));
        Preferences.Set("0DailyRewardGiven", 1);
        LaunchToMenu();

        Assert.Equal(PlayfabCloudStorageController.catalogItems.Count, AppPurchaseController.ShopPacks.Count);
        Assert.Contains(AppPurchaseController.ShopPacks, pack => pack is { packName: "Starter", carId: "s_30", chests: [{ key: ChestType.Gold }] });
        Assert.Equal([12, 1, false, 2], new[] { "balance_diamond", "nb_daily_reward_completed", "is_vip", "total_sessions" }.Select(name => EventRecord.Properties[name]));
    }

    [Fact]
    public void A_note_about_a_board_is_cleared_and_the_rest_of_the_copy_stays()
    {
        LaunchToMenu();
        WriteCopy("LeaderboardMessage", "1");
        var before = Copy();
        PlayfabMessageController.ReadMessages();
        Play(.5f);
        Assert.Equal(["LeaderboardMessage"], before.Keys.Except(Copy().Keys));
    }
}
