namespace Kerbstorm;

/// <summary>The pages of the gallery that show the reward screens.</summary>
static class RewardStudies
{
    [Pages]
    static void Define()
    {

        Add("Daily/Ready", scene => scene.Add(new TimedStudy()).ShowCalendar(2));
        Add("Daily/Waiting", scene => scene.Add(new TimedStudy()).ShowCalendar(11, "17H:42M:8S"));
        Add("Daily/LastDay", scene => scene.Add(new TimedStudy()).ShowCalendar(27));

        Add("WatchWin/Ready", scene => scene.Add(new TimedStudy()).ShowLadder(1));
        Add("WatchWin/Unlock", scene => scene.Add(new TimedStudy()).ShowLadder(2, unlocks: true));
        Add("WatchWin/Done", scene => scene.Add(new TimedStudy()).ShowLadder(4));
    }

    static void Add(string name, Action<SceneObject> show) => Gallery.Add($"Study/{name}", show);
}
