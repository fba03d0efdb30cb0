namespace Tools;

/// <summary>Errors, warnings and dead ends. The first one ends the run.</summary>
sealed class Findings
{
    const int FramesBetweenLooks = 15, MostLooksWithoutPlay = 10;

    // In seconds.
    const float LongestWithoutChoice = 30, LongestRequest = 20, LongestUntold = 1;
    const float LongestMessage = 5 * 60, LongestWithoutRace = 20 * 60, LongestWayToLeague = 10 * 60;

    readonly Doings doings;
    readonly Stations? stations;
    readonly Dictionary<string, double> since = [];
    SceneObject? message;
    int looksWithoutPlay;

    /// <param name="stations">None for a player who has played before.</param>
    public Findings(Doings doings, Stations? stations)
    {
        this.doings = doings;
        this.stations = stations;
        Log.Error = error => First ??= $"{error}";
        Log.Warning = Warn;
        Texts.Missed = (table, key) => First ??= $"The table {table} has no text \"{key}\".\n{Environment.StackTrace}";
    }

    public string? First { get; private set; }

    public void Watch()
    {
        First ??= Debt();
        if (Time.Frame % FramesBetweenLooks == 0)
            First ??= Standstill() ?? InRace() ?? InMenu();
    }

    public void Add(string? finding) => First ??= finding;

    void Warn(string warning)
    {
        if (Proofreader.IsUsual(warning))
            doings.Count($"warnings \"{warning}\"");
        else
            First ??= $"Warning: {warning}\n{Environment.StackTrace}";
    }

    string? Debt()
    {
        if (PlayerProfile.Coin < 0 || PlayerProfile.Diamond < 0)
            return $"The player has {PlayerProfile.Coin} coins and {PlayerProfile.Diamond} diamonds.";
        if (PlayerProfile.InstantBoosterCount < 0 || PlayerProfile.PerfectLaunchBoosterCount < 0)
            return $"The player has {PlayerProfile.InstantBoosterCount} instant boosters and {PlayerProfile.PerfectLaunchBoosterCount} launches.";
        if (doings.PrizesClaimed > doings.EditionsEnded)
            return $"{doings.PrizesClaimed} prizes were paid for {doings.EditionsEnded} editions.";
        return null;
    }

    string? Standstill()
    {
        if (Time.RealNow - doings.LastRaceAt > LongestWithoutRace)
            return $"No new race for {LongestWithoutRace / 60} minutes.";
        if (stations is { HasRacedInLeague: false } && Time.RealNow > LongestWayToLeague)
            return $"No league race in the first {LongestWayToLeague / 60} minutes.";
        bool canSteer = GameController.IsRacing && !GameController.InPause; // in the first race that can be all there is to do
        bool hasChoice = canSteer || Scenes.FindAll<Pressable>().Exists(button => Target.Of(button) != null);
        bool isAsking = Scenes.Find<RequestLoadingUI>()?.loadingBar.IsShown == true;
        return Lasting("Nothing could be pressed", !hasChoice, LongestWithoutChoice)
            ?? Lasting("A request covered the menu", isAsking, LongestRequest);
    }

    static string? InRace() => GameController.InGameScene && GameController.AllCars.Exists(IsNowhere) ? "A car is nowhere." : null;

    static bool IsNowhere(CarController car) => !float.IsFinite(car.Actor.Position.LengthSquared());

    string? InMenu()
    {
        if (!GameController.InMainMenuScene || MenuController.Existing is not { } menu)
            return null;
        return WrongPace(menu) ?? StuckMessage(menu) ?? HubWithoutPlay(menu) ?? TwoScreens() ?? Forgotten(menu);
    }

    /// <summary>A popup or a notice of the guide may stop the time, and the payout doubles it.</summary>
    static string? WrongPace(MenuController menu)
    {
        bool isCovered = menu.notifyPopup.IsShown || Scenes.Find<Popup>() != null || Scenes.Find<GuideNotice>() != null;
        return Time.Scale == 1 || isCovered && Time.Scale is 0 or 2 ? null : $"In the menu, time runs at {Time.Scale}.";
    }

    string? StuckMessage(MenuController menu)
    {
        var before = message;
        message = menu.notifyPopup.Children.LastOrDefault(view => view.IsShown);
        return Lasting("One message stayed in view", message != null && message == before, LongestMessage);
    }

    /// <summary>It adds up over visits, because the player never stays long. While a tab can be pressed, nothing lies over the hub.</summary>
    string? HubWithoutPlay(MenuController menu)
    {
        var hub = menu.playScreen.regimeSelect;
        if (Target.Of(hub.acceptButton) != null)
            looksWithoutPlay = 0;
        else if (hub.IsShown && !menu.IsBusyWithMessages && Target.Of(menu.bottomHeader.GarageButton) != null)
            looksWithoutPlay++;
        return looksWithoutPlay > MostLooksWithoutPlay ? "The hub has no play button." : null;
    }

    static string? TwoScreens() =>
        Scenes.FindAll<BaseScreen>() is [var one, var other, ..] ? $"{one.Name} and {other.Name} are open at once." : null;

    /// <summary>What waits in the store without a message is not paid before the next start.</summary>
    string? Forgotten(MenuController menu)
    {
        bool isCalm = NotifyController.messages.Count == 0 && Target.Of(menu.playScreen.regimeSelect.acceptButton) != null;
        int trophies = PlayerProfile.GetMemoryXpOfRegime(GameData.StreetRegimeId).Value;
        return Lasting("A chest waited without a message", isCalm && LootProfile.GetLootCount() > 0, LongestUntold)
            ?? Lasting("A reward waited without a message", isCalm && PlayerProfile.HaveReward(PlayerProfile.GetEndGameRewardData()), LongestUntold)
            ?? Lasting("Trophies waited without a message", isCalm && trophies != 0, LongestUntold);
    }

    /// <summary>A finding once it has held for that long without a break.</summary>
    string? Lasting(string what, bool holds, float longest)
    {
        if (!holds)
        {
            since.Remove(what);
            return null;
        }
        since.TryAdd(what, Time.RealNow);
        return Time.RealNow - since[what] > longest ? $"{what} for {longest} s." : null;
    }
}
