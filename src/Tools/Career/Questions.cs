namespace Tools;

/// <summary>
/// What stands between two races: popups that come while the player only wants to go on, and can be taken or turned down.
/// Gifts and news don't count, nor does what the player has opened.
/// </summary>
sealed class Questions
{
    /// <summary>They can be closed as well as taken, but ask nothing.</summary>
    static readonly Type[] giftsAndNews =
    [
        typeof(WelcomeChestPopup), typeof(InstantWelcomePopup), typeof(OpenStarLootPopup), typeof(DailyRewardTab), typeof(WatchAndWinTab),
        typeof(TournamentPopup), typeof(RegimeTrophyUpdateMessagePopup), typeof(ProgressPopup),
    ];

    List<Popup> inView = [];

    /// <summary>By the popup's class.</summary>
    public SortedDictionary<string, int> Asked { get; } = [];
    public int Count => Asked.Values.Sum();

    /// <param name="isOnTheWay">What has come since the last look was not opened by the player.</param>
    public void Look(bool isOnTheWay)
    {
        var before = inView;
        inView = Scenes.FindAll<Popup>();
        if (!isOnTheWay)
            return;
        foreach (string name in inView.Except(before).Where(IsQuestion).Select(popup => popup.GetType().Name))
            Asked[name] = Asked.GetValueOrDefault(name) + 1;
    }

    static bool IsQuestion(Popup popup)
    {
        var keys = popup.AllBelow<Pressable>().ConvertAll(button => button.Shortcut);
        return keys.Contains(Key.Enter) && keys.Contains(Key.Escape) && !giftsAndNews.Contains(popup.GetType());
    }
}
