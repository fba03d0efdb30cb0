namespace Kerbstorm;

/// <summary>The pages of the gallery that show the reward screens.</summary>
static class RewardStudies
{
    [Pages]
    static void Define()
    {
        Add("Wheel/Free", scene => scene.Add(new WheelStudy(scene)));
        Add("Wheel/Paid", scene => scene.Add(new WheelStudy(scene)).AskPrice());
        Add("Wheel/Spinning", scene => scene.Add(new WheelStudy(scene)).HoldPedal());
        Add("Wheel/Won", scene => scene.Add(new WheelStudy(scene)).StopAt(6));

        Add("Road/Start", scene => scene.Add(new RoadStudy(18)));
        Add("Road/Harbour", scene => scene.Add(new RoadStudy(78) { Ahead = -200 }));
        Add("Road/Middle", scene => scene.Add(new RoadStudy(315) { Ahead = 30 }));
        Add("Road/Vip", scene => scene.Add(new RoadStudy(1340, isVip: true) { Ahead = -330 }));
        Add("Road/Unlock", scene => scene.Add(new RoadStudy(190, unclaimed: 0, isVip: true) { Ahead = 120 }).Arrive());
        Add("Road/Legend", scene => scene.Add(new RoadStudy(5250, unclaimed: 0, isVip: true)));

        Add("Ribbon/Gain", scene => scene.Add(new HubPage(trophies: 255)).Gain(35));
        Add("Ribbon/RaceChest", scene => scene.Add(new HubPage()).FinishRaces(3));

        Add("Daily/Ready", scene => scene.Add(new TimedStudy()).ShowCalendar(2));
        Add("Daily/Waiting", scene => scene.Add(new TimedStudy()).ShowCalendar(11, "17H:42M:8S"));
        Add("Daily/LastDay", scene => scene.Add(new TimedStudy()).ShowCalendar(27));

        Add("WatchWin/Ready", scene => scene.Add(new TimedStudy()).ShowLadder(1));
        Add("WatchWin/Unlock", scene => scene.Add(new TimedStudy()).ShowLadder(2, unlocks: true));
        Add("WatchWin/Done", scene => scene.Add(new TimedStudy()).ShowLadder(4));
    }

    static void Add(string name, Action<SceneObject> show) => Gallery.Add($"Study/{name}", show);
}
