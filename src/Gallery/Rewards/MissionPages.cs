namespace Kerbstorm;

/// <summary>The missions, and the hub's counters of races and stars.</summary>
static class MissionPages
{
    [Pages]
    static void Define()
    {
        Gallery.Add("Missions/List", _ => OpenMissions(keys: 35));
        Gallery.Add("Missions/KeyChest", _ => FillKeyBar());
        Gallery.Add("Counters/RaceChest", _ => new MadeUpPlayer().OpenMenu(() => PlayerProfile.CompletedRace = 17));
        Gallery.Add("Counters/StarChest", _ => new MadeUpPlayer().OpenMenu(() => SaveSystem.SetInt("Star", 2)));
        Gallery.Add("Counters/Counting", _ => FinishTenthRace());
    }

    static void OpenMissions(int keys)
    {
        new MadeUpPlayer().OpenMenu(() => PlayHalfADay(keys));
        MenuController.Instance.OnPressedOpenMissionPopup();
    }

    static void PlayHalfADay(int keys)
    {
        MissionProfile.ResetMissions();
        MissionProfile.MissionEndTime = Clock.Write(Clock.Now.AddHours(9.4));
        MissionProfile.MissionGivedRewardCount = 1;
        MissionProfile.MissionKeys = keys;
        foreach (var (mission, done) in MissionProfile.GetAllCurrentMissions().Zip([1, 14, 4, 10, 1]))
        {
            mission.missionCompletedCount = done;
            mission.missionClaimed = mission.missionId == GameData.TutorialMissionId;
            MissionProfile.SaveCurrentMission(mission);
        }
    }

    static void FillKeyBar()
    {
        OpenMissions(keys: 45);
        Host.Advance(1);
        Scenes.FindAll<MissionTab>().First(row => row.Stage == GiftStage.Ready).EvaluateMission();
        Host.Advance(2.4f);
    }

    static void FinishTenthRace() => new MadeUpPlayer().OpenMenu(() =>
    {
        PlayerProfile.CompletedRace = 9;
        PlayerProfile.MemoryCompletedRace = 1;
    });
}
