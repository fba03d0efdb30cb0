namespace Kerbstorm;

/// <summary>When a reminder may come: never soon after the player has left or after another, and never at night.</summary>
partial class GiftController
{
    const int HoursApart = 6, FirstQuietHour = 22, LastQuietHour = 9, Noon = 12;

    /// <summary>For what must surely be ready when the player looks.</summary>
    static readonly TimeSpan margin = TimeSpan.FromMinutes(1);

    /// <summary>Only a machine that has slept is later than that.</summary>
    static readonly TimeSpan longestDelay = TimeSpan.FromMinutes(5);

    /// <summary>The moments planned since the focus was lost, the latest last.</summary>
    static readonly List<DateTime> allTimes = [];

    public static void DeliveStarLootChest(DateTime lootTime) => Deliver(lootTime, 1, 3, margin);
    public static void DeliverTournamentFinishTime(DateTime tournamentFinishTime) => Deliver(tournamentFinishTime, 22, 24);
    public static void DeliverNewMissionStart(DateTime endTime) => Deliver(endTime, 7, 9);
    public static void DeliverCoinShopGiftNotification(DateTime startTimeOfGive) => Deliver(startTimeOfGive, 13, 15, margin);
    public static void DeliverShopLootGiftNotification(DateTime nextLootTime) => Deliver(nextLootTime, 10, 12, margin);
    public static void DeliverDailyRewardNotification(DateTime rewardTime) => Deliver(rewardTime, 19, 21);
    public static void DeliveLuckyWheelNotification(DateTime luckyWheelResetTime) => Deliver(luckyWheelResetTime, 4, 6);

    public static void DeliverMessage(DateTime targetTime, string title, string body) => Post(Spaced(targetTime), title, body);

    static void Deliver(DateTime target, int title, int body, TimeSpan later = default) =>
        Post(Spaced(target) + later, Text(title), Text(body));

    static string Text(int number) => Texts.Find("ObleraNotifications", $"MobileNotify_{number}");

    static DateTime Spaced(DateTime target)
    {
        var earliest = allTimes.Append(Clock.Now).Max().AddHours(HoursApart);
        return target < earliest ? earliest : target;
    }

    /// <summary>The night is that of the device: after a flight west the game's clock is ahead of it.</summary>
    static DateTime OutOfTheNight(DateTime moment)
    {
        var there = moment - (Clock.Now - Clock.OfDevice());
        var noon = moment.AddHours(Noon - there.Hour).AddMinutes(-there.Minute);
        return there.Hour switch
        {
            >= FirstQuietHour => noon.AddDays(1),
            <= LastQuietHour => noon,
            _ => moment,
        };
    }

    static IEnumerable<Notifications.Planned> Reminders() => Notifications.Waiting.Where(message => message.Channel == AndroidNotificationChannelId);

    static bool IsMissed(Notifications.Planned reminder) => reminder.At + longestDelay < Clock.Now;

    /// <summary>Of those that were missed only the last still comes, and the others follow it by the usual rules.</summary>
    static void PlanAfterSleep()
    {
        var missed = Reminders().Last(IsMissed);
        var others = Reminders().Where(reminder => !IsMissed(reminder)).ToList();
        Notifications.Cancel(AndroidNotificationChannelId);
        allTimes.Clear();
        Post(Clock.Now, missed.Title, missed.Text);
        foreach (var (_, title, text, at) in others)
            Post(Spaced(at), title, text);
    }

    static void Post(DateTime moment, string title, string body)
    {
        moment = OutOfTheNight(moment);
        allTimes.Add(moment);
        Notifications.Plan(AndroidNotificationChannelId, title, body, moment);
    }
}
