namespace Tools;

/// <summary>The days of a <see cref="KeenPlayer"/>, from the first start on.</summary>
sealed class Career : IDisposable
{
    const int FramesBetweenLooksInMenu = 10, FramesBetweenLooksInRace = 300;
    const float MeanSecondsBetweenKills = 160, LongestWaitForCopy = 20;
    /// <summary>What a second at the wheel counts towards the next kill: nothing is booked there.</summary>
    const float WeightOfDriving = .25f;

    readonly Machine machine;
    readonly KeenPlayer player;
    readonly Findings findings;
    readonly Books books;
    readonly Random fate;
    readonly DateTime firstDay;
    double? secondsToKill;

    /// <param name="isIdle">The player never touches the controls of a race.</param>
    public Career(int seed, bool withRestarts, bool isIdle, bool spendsPurse, Trail trail)
    {
        Doings = new(trail);
        Diary = new(trail);
        Trail = trail;
        findings = new(Doings, null);
        books = new(trail, Diary);
        fate = new(seed + 2);
        Dice.Seed(seed);
        machine = new([], null);
        player = new(seed, machine, trail) { AfterFrame = Watch, IsIdle = isIdle, SpendsPurse = spendsPurse };
        firstDay = Clock.OfDevice().Date;
        NotifyPopupController.Showing = CountMessage;
        if (withRestarts)
            PlanKill();
    }

    public Doings Doings { get; }
    public Diary Diary { get; }
    public int Day { get; private set; }
    public int Restarts { get; private set; }
    public SortedDictionary<string, int> MessagesSeen { get; } = [];
    public SortedDictionary<int, int> DayOfLevel { get; } = [];
    public string? Finding => findings.First;

    Trail Trail { get; }

    /// <summary>
    /// It ends at the first finding, with the screen as it is then. A series that was begun is finished, and the next day is
    /// shorter for it.
    /// </summary>
    public void PlayDay(int races)
    {
        Day++;
        Diary.BeginDay();
        int steps = Day == 1 ? 0 : Progress.Steps;
        int trophies = Progress.Trophies;
        var sittings = Habit.Keen.Sessions;
        double goal = (Day - 1) * races;
        List<string>? neverTaken = null;
        foreach (var (hour, share) in sittings)
        {
            goal += (double)races * share / sittings.Sum(sitting => sitting.Races);
            ComeBackAt(firstDay.AddDays(Day - 1).AddHours(hour));
            Persist(player.CollectWhatWaits);
            neverTaken = [.. Progress.Waiting().Where(what => neverTaken?.Contains(what) != false)];
            Persist(() => RaceUntil(Math.Round(goal)));
            if (Finding != null)
                return;
        }
        Persist(() => player.BuyLivery(keepsOne: Progress.Steps > steps));
        findings.Add((player.IsIdle ? null : EmptyDay(steps)) ?? Unclaimed(trophies, neverTaken!));
        Diary.EndDay(Day, Doings.UpgradesBought);
        if (Finding == null)
            CheckSavedCopy();
    }

    public void Dispose()
    {
        NotifyPopupController.Showing = null;
        machine.Dispose();
    }

    static string? EmptyDay(int stepsInMorning) => Progress.Steps > stepsInMorning
        ? null
        : "A whole day without an upgrade or a livery to pay for, and without a new car, booster, boss, level or road gift.";

    /// <summary>The player has tried to claim all of it.</summary>
    static string? Unclaimed(int trophiesInMorning, List<string> neverTaken)
    {
        if (neverTaken is [var first, ..])
            return $"All day long, {first} could not be had.";
        if (Progress.MissedRoadGift(trophiesInMorning) is { } missed)
            return $"The road gift {missed.rtPairGiftId} could not be claimed.";
        return MissionController.IsCompletedMission() ? "A finished mission could not be claimed." : null;
    }

    void ComeBackAt(DateTime time)
    {
        Trail.Note($"comes back on {time:d MMMM} at {time:HH:mm}");
        var away = time - Clock.OfDevice();
        machine.Kill(away > TimeSpan.Zero ? away : default);
    }

    /// <summary>A race that was cut short counts too.</summary>
    void RaceUntil(double races)
    {
        player.TidyUp();
        while (Doings.RacesStarted < races)
        {
            player.Race(Doings.RacesStarted);
            Diary.NoteDeparture(player.IsShortOfFee);
            player.TidyUp();
        }
    }

    /// <summary>From the hub, and anew after each restart.</summary>
    void Persist(Action deed)
    {
        while (Finding == null)
        {
            try
            {
                player.ReachHub();
                deed();
                Look();
                return;
            }
            catch (Interruption) when (Finding != null)
            {
                return;
            }
            catch (Interruption)
            {
                Restart();
            }
        }
    }

    void Restart()
    {
        Trail.Note("is killed");
        Restarts++;
        machine.Kill();
        PlanKill();
    }

    void PlanKill() => secondsToKill = fate.NextDouble() * 2 * MeanSecondsBetweenKills;

    void Watch()
    {
        Doings.WatchScreen();
        Diary.WatchScreen();
        findings.Watch();
        secondsToKill -= Time.RealDelta * (player.IsAtWheel ? WeightOfDriving : 1);
        bool dies = secondsToKill < 0;
        if (dies || Time.Frame % (player.IsAtWheel ? FramesBetweenLooksInRace : FramesBetweenLooksInMenu) == 0)
            Look();
        if (dies || Finding != null)
            throw new Interruption();
    }

    void Look()
    {
        Doings.ReadStore(machine.World);
        findings.Add(books.Look());
        Diary.Look();
        for (int level = Progress.Level; level > 0 && DayOfLevel.TryAdd(level, Day);)
            level--;
    }

    void CountMessage(MessageEvent message)
    {
        string kind = message.GetType().Name;
        MessagesSeen[kind] = MessagesSeen.GetValueOrDefault(kind) + 1;
        (message as AutomaticCollectMessageEvent)?.collectableMesages.ForEach(CountMessage);
    }

    /// <summary>The game is started anew afterwards.</summary>
    void CheckSavedCopy()
    {
        Dictionary<string, string>? copy = null;
        for (int second = 0; second < LongestWaitForCopy && copy == null; second++)
        {
            if (second == LongestWaitForCopy / 2) // what was on its way has arrived
                PlayfabCloudStorageController.ReturnAllDatasFromPlayfab(answer => copy = answer, null);
            Host.Advance(1);
        }
        Look();
        if (copy == null)
        {
            findings.Add("The saved copy could not be read.");
            return;
        }
        var stored = Progress.Whole();
        var restored = Machine.ReadRestored(copy, Progress.Whole);
        machine.Kill();
        if (Progress.Compare(stored, restored, (here, there) => here != there) is { } difference)
            findings.Add($"A restore from the saved copy gives other progress: {difference}.");
    }

    /// <summary>Takes the player out of whatever it is doing.</summary>
    sealed class Interruption : Exception;
}
