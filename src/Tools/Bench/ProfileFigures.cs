namespace Tools;

/// <summary>What the tables and the player's profile cost, in milliseconds.</summary>
static class ProfileFigures
{
    const string Street = GameData.StreetRegimeId;

    /// <summary>As at the game's start, so it must be the first thing that this process does with the tables.</summary>
    public static double LoadBalance()
    {
        Host.Start();
        return FrameTimes.Of(1, ContentRules.ReportAtStart).Mean;
    }

    /// <summary>Every view of every car and booster.</summary>
    public static double GarageLook()
    {
        Host.Start();
        List<object> views = [];
        return Median(() =>
        {
            views.Clear();
            foreach (var car in GameData.AllPlayerCarData)
                views.Add((car.CarType, car.playerCarRaretiyValue, car.isCollected, car.IsNewCar, car.CarLevelView, car.isMaximumLevelReached,
                    car.isMaximumCollected, car.CollectedAmountAtThisLevel, car.NeededCurrentLevelPassAmountOfCard, car.isUnlockable));
            foreach (var booster in GameData.AllPlayerAbilityDatas)
                views.Add((booster.isCollected, booster.IsMaximumLevelReached, booster.isMaximumCollected, booster.NeededAmountCollectedThisLevel,
                    booster.CollectedAmountOfCardAtThisLevel, booster.isUnlockable));
        });
    }

    /// <summary>Of a player who is signed in, with the frame in which the service answers for saved copy, board and team.</summary>
    public static double TrophyStep()
    {
        using var session = Session.Open(null);
        Host.Start();
        session.Client.Login(Session.DeviceId, create: true);
        Host.Advance(1);
        PlayfabCloudStorageController.IsSettled = true;
        return Median(() =>
        {
            RegimeProfile.SaveRegimeTrophy(Street, RegimeProfile.GetRegimeTrophy(Street) + 15);
            Host.Advance(0);
        });
    }

    static double Median(Action work) => FrameTimes.Of(201, work).Below(.5);
}
