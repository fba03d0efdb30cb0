namespace Tests;

public class RestoredRewardsTests : OnlineTest
{
    static MenuController Hub => MenuController.Instance;

    [Fact]
    public void With_the_progress_file_lost_in_the_middle_of_a_day_the_saved_copy_brings_it_all_back()
    {
        Session = Session.Open(Folder, Service);
        Host.Start();
        new MadeUpPlayer().Store();
        LaunchToMenu();
        ClaimMissions(0, 1);
        SpinForFreeAndPayForAnother();
        RegimeTrophyPreset.SaveNewClaimProgress(RoadGifts.Points[^1].rtPairGiftId);
        Play(1);
        var before = State();

        LoseStore();
        Launch();
        PlayUntil(() => Scenes.Current.Name == Menu || Scenes.Find<SureOverrideDataPopup>() != null);
        if (Scenes.Current.Name != Menu)
            Press("TakeSaved");
        ReachMenu();

        Assert.Equal(before, State());
        Assert.Equal((5, 50), (MissionProfile.MissionKeys, MissionProfile.MaximumKeyCount));
        Assert.Equal((10, true), (LuckyWheelProfile.GetLuckyWheelData().spinDiamondAmount, LuckyWheelProfile.IsSpinOwed));
    }

    static string[] State() =>
    [
        Json.Write(MissionController.CurrentMissionsOfPlayer),
        $"{MissionProfile.MissionEndTime} {MissionProfile.MissionReward} {MissionProfile.IsDefaultMissionsUsed}",
        $"{LuckyWheelProfile.EndOfDay} {PlayerProfile.Diamond}",
        string.Join(' ', GameData.GetAllClaimedProgressPrizes()),
        string.Join(' ', LootProfile.GetAllLoots().Select(chest => chest.lootId)),
    ];

    static void ClaimMissions(params int[] slots)
    {
        foreach (int slot in slots)
            MissionController.CompleteMission(MissionController.CurrentMissionsOfPlayer[slot]);
        Hub.OnPressedOpenMissionPopup();
        foreach (var row in Hub.MissionsScreen.missions.Values.Where(row => row.mission.IsMissionCompleted()))
            row.EvaluateMission();
    }

    static void SpinForFreeAndPayForAnother()
    {
        var wheel = Hub.Screen<LuckyWheelScreen>();
        Hub.OnPressedLuckyWheelButton();
        wheel.Below<Pedal>()!.Pressed!();
        PlayUntil(() => !LuckyWheelProfile.IsSpinOwed, atMost: 20);
        wheel.OnPressedSpin();
    }
}
