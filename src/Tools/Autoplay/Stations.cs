namespace Tools;

/// <summary>The way of a new player through the first half hour, and when each station of it was passed.</summary>
sealed class Stations(Trail trail)
{
    const string LessonScene = "Tutorial";
    const int FirstLeague = 10;

    /// <summary>The film passes by those of the first race.</summary>
    static readonly (string Name, Func<bool> IsPassed)[] all =
    [
        ("the first part begins", () => IsInLesson),
        ("the first race runs", () => IsInLesson && GameController.IsRacing),
        ("its result", () => IsInLesson && Scenes.Find<EndGameResult>() != null),
        ("the first part is over", () => PlayerProfile.IsGameTutorialCompleted),
        ("the guide's welcome", () => IsPastFirstPart && !PlayerProfile.ShowObleraWelcomeMessage),
        ("the first car", () => IsPastFirstPart && !PlayerProfile.ShowSelectedFirstCar),
        ("the payout, with a chest", () => IsPastFirstPart && LootProfile.Unopened.Any()),
        ("the chest is opened", () => PlayerProfile.IsLootSlotTutorialCompleted),
        ("the chest is collected", () => PlayerProfile.IsCollectTutorialCompleted),
        ("the first league race", () => PlayerProfile.IsCollectTutorialCompleted && GameController.InGameScene),
        ("level 2", () => GameData.StreetLevel >= 2),
        ("the fourth booster", () => PlayerProfile.IsCompletedFourthBoosterTutorial),
        ("level 3", () => GameData.StreetLevel >= 3),
    ];

    readonly double?[] minutes = new double?[all.Length];

    public bool HasRacedInLeague => minutes[FirstLeague - 1] != null;

    static bool IsInLesson => Scenes.Current.Name == LessonScene;
    static bool IsPastFirstPart => PlayerProfile.IsGameTutorialCompleted && GameController.InMainMenuScene;

    public void Watch()
    {
        int passed = Array.FindLastIndex(minutes, FirstLeague - 1, minute => minute != null);
        for (int index = passed + 1; index < all.Length; index++)
        {
            if (minutes[index] != null || !all[index].IsPassed())
                continue;
            minutes[index] = Time.RealNow / 60;
            trail.Note($"(station {index + 1}: {all[index].Name})");
        }
    }

    public void Print()
    {
        foreach (var (index, minute) in minutes.Index())
            Console.WriteLine($"{minute?.ToString("0.0") ?? "-",7} min: station {index + 1}, {all[index].Name}");
    }
}
