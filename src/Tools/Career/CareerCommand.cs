using System.Text.Json;

namespace Tools;

/// <summary>Plays a <see cref="Career"/> to its last day, or to the first finding.</summary>
static class CareerCommand
{
    public const string Usage =
        "career [--days 30] [--races-a-day 12] [--seed 1] [--restarts] [--json] [--trail LINES]   a keen player without a window,\n"
        + "      from the first start on; stops at the first error, dead end or loss. With --restarts it is killed now and then.";

    public static int Run(Arguments arguments)
    {
        int seed = (int)arguments.Number("seed", 1);
        int days = arguments.Whole("days", 1, 1000) ?? 30;
        int races = arguments.Whole("races-a-day", 1, 100) ?? 12;
        var trail = new Trail((int)arguments.Number("trail", 40));
        using var career = new Career(seed, arguments.Has("restarts"), trail);
        while (career.Day < days)
        {
            career.PlayDay(races);
            if (career.Finding is { } trouble)
                return Program.Fail($"{trail}\n\nSeed {seed}, day {career.Day}: {trouble}\nOn the screen, {Sight.Words}");
            Console.Error.WriteLine(Evening(career));
        }
        if (arguments.Has("trail"))
            Console.Error.WriteLine(trail);
        if (arguments.Has("json"))
            Console.WriteLine(JsonSerializer.Serialize(Figures(career)));
        else
            career.Doings.Print();
        return 0;
    }

    static int BossesBeaten => Progress.BeatenBosses.Count;
    static int Cars => GameData.AllPlayerCarData.Count(car => car.isCollected);

    static string Evening(Career career) =>
        $"Day {career.Day}: {career.Doings.RacesStarted} races, level {GameData.StreetLevel}, {BossesBeaten} bosses, {Cars} cars, "
        + $"{career.Doings.UpgradesBought} upgrades, {PlayerProfile.Coin} coins, {PlayerProfile.Diamond} diamonds, {career.Restarts} restarts";

    static object Figures(Career career) => new
    {
        days = career.Day,
        races = career.Doings.RacesStarted,
        level = GameData.StreetLevel,
        bossesBeaten = BossesBeaten,
        cars = Cars,
        upgrades = career.Doings.UpgradesBought,
        chests = career.Doings.ChestsOpened,
        restarts = career.Restarts,
        messagesSeen = career.MessagesSeen,
        dayOfLevel = career.DayOfLevel,
    };
}
