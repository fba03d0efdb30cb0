namespace Tools;

/// <summary>When the player of a <see cref="Career"/> sits down, and what they do and leave alone.</summary>
sealed record Lifestyle
{
    const string Casual = "casual", Poor = "poor";

    /// <summary>The hours of a day, and how the day's races are shared out over them.</summary>
    public (int Hour, int Races)[] Sittings { get; private init; } = Habit.Keen.Sessions;

    public int RacesADay { get; private init; } = 12;

    /// <summary>They play for so long, however many races that are. None: they count races.</summary>
    public int? MinutesASitting { get; private init; }

    /// <summary>In a race they only watch.</summary>
    public bool IsIdle { get; private init; }

    public bool IsKilledNowAndThen { get; private init; }
    public bool SpendsPurse { get; private init; }
    public bool TakesBreaks { get; private init; } = true;

    /// <summary>They open the tournament after racing, not before.</summary>
    public bool RingsBellLate { get; private init; }

    public static Lifestyle From(Arguments arguments)
    {
        string player = arguments.OneOf("player", "keen", Casual, Poor) ?? "keen";
        var life = new Lifestyle
        {
            RacesADay = arguments.Whole("races-a-day", 1, 100) ?? (player == Casual ? 3 : 12),
            MinutesASitting = arguments.Whole("minutes", 1, 600),
            IsIdle = player == Poor,
            IsKilledNowAndThen = arguments.Has("restarts"),
            SpendsPurse = arguments.Has("purse"),
            TakesBreaks = !arguments.Has("no-breaks"),
            RingsBellLate = arguments.Has("late-bell"),
        };
        return arguments.Numbers("hours", 0, 23) is { } hours ? life with { Sittings = [.. hours.Order().Select(hour => (hour, 1))] } : life;
    }
}
