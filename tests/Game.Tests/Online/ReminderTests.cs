namespace Tests;

public sealed class ReminderTests : MenuTest
{
    readonly DateTime day = Clock.Now.Date.AddDays(2);
    readonly List<string> shown = [];

    public ReminderTests() => Notifications.Show = (title, _) => shown.Add($"{Clock.Now - day:d\\.hh\\:mm} {title}");

    /// <summary>Minute by minute. The focus is back afterwards.</summary>
    static void StayAway(int hours)
    {
        Host.Focus(false);
        Host.Frame(.001f);
        var start = Clock.Now.AddSeconds(30 - Clock.Now.Second);
        for (int minute = 1; minute <= hours * 60; minute++)
        {
            Clock.Start(start.AddMinutes(minute));
            Host.Frame(.001f);
        }
        Host.Focus(true);
        Host.Frame(.001f);
    }

    [Theory]
    [InlineData("10:00", "0.10:30", "0.16:00")]
    [InlineData("20:00", "0.21:00", "1.12:00")]
    [InlineData("10:00", "0.21:59", "0.21:59")]
    [InlineData("10:00", "0.22:00", "1.12:00")]
    [InlineData("10:00", "1.09:59", "1.12:00")]
    [InlineData("10:00", "1.10:00", "1.10:00")]
    [InlineData("07:00", "0.15:00 0.14:00", "0.15:00 0.21:00")]
    [InlineData("08:00", "0.17:00 0.16:00", "0.17:00 1.12:00")]
    public void Reminders_keep_six_hours_apart_and_out_of_the_night(string now, string targets, string moments)
    {
        Clock.Start(day + TimeSpan.Parse(now));
        foreach (var target in targets.Split(' '))
            GiftController.DeliverMessage(day + TimeSpan.Parse(target), "", "");
        StayAway(hours: 30);
        Assert.Equal(moments.Split(' '), shown.Select(line => line.Trim()));
    }

    [Fact]
    public void They_come_in_their_order_while_the_player_is_away_and_none_after_the_return()
    {
        Clock.Start(day.AddHours(10));
        OpenMenu(new() { Level = 3 }, () =>
        {
            LootProfile.AddStarLoot(1);
            LootProfile.ChangeStarLootDate(0, day.AddHours(13));
        });
        Menu.CloseAll();
        StayAway(hours: 80);
        Assert.Fail(string.Join("\n", shown));

        shown.Clear();
        StayAway(hours: 1);
        GiftController.Existing!.Remove(); // so that no new ones are planned
        StayAway(hours: 30);
        Assert.Empty(shown);
    }
}
