using System.Diagnostics;

namespace Tools;

/// <summary>What the tables and the player's profile cost, in milliseconds.</summary>
static class ProfileFigures
{
    const string Street = GameData.StreetRegimeId;

    /// <summary>As at the game's start, so it must be the first thing that this process does with the tables.</summary>
    public static double LoadBalance()
    {
        Host.Start();
        return Milliseconds(ContentRules.ReportAtStart);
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

    /// <summary>Of a player who is signed in, with the requests to saved copy, board and team. Their answers come in a later frame.</summary>
    public static double TrophyStep()
    {
        using var session = Session.Open(null);
        Host.Start();
        session.Client.Login(Session.DeviceId, create: true);
        Host.Advance(1);
        PlayfabCloudStorageController.IsSettled = true;
        return Median(() => RegimeProfile.SaveRegimeTrophy(Street, RegimeProfile.GetRegimeTrophy(Street) + 15), between: () => Host.Advance(0));
    }

    static double Median(Action work, Action? between = null)
    {
        var times = new double[201];
        for (int i = 0; i < times.Length; i++)
        {
            times[i] = Milliseconds(work);
            between?.Invoke();
        }
        return times.Order().ElementAt(times.Length / 2);
    }

    static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
