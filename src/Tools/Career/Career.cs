namespace Tools;

/// <summary>The days of a <see cref="KeenPlayer"/>, from the first start on.</summary>
sealed class Career : IDisposable
{
    const int FramesBetweenLooksInMenu = 10, FramesBetweenLooksInRace = 300;
    const int SittingsToClaim = 3; // a team, say, may answer only after hours
    const float MeanSecondsBetweenKills = 160, LongestWaitForCopy = 20;
    /// <summary>What a second at the wheel counts towards the next kill: nothing is booked there.</summary>
    const float WeightOfDriving = .25f;

    readonly Lifestyle life;
    readonly Machine machine;
    readonly KeenPlayer player;
    readonly Findings findings;
    readonly Books books;
    readonly Random fate;
    readonly DateTime firstDay;
    /// <summary>What waited in the last sittings, and in how many of them.</summary>
    Dictionary<string, int> waiting = [];
    double? secondsToKill;

    public Career(int seed, Lifestyle life, Trail trail)
    {
        this.life = life;
        Doings = new(trail);
        Diary = new(trail);
        Trail = trail;
        findings = new(Doings, null);
        books = new(trail, Diary);
        fate = new(seed + 2);
        Dice.Seed(seed);
        machine = new([], null);
        player = new(seed, life, machine, trail) { AfterFrame = Watch };
        firstDay = Clock.OfDevice().Date;
        NotifyPopupController.Showing = CountMessage;
        if (life.IsKilledNowAndThen)
            PlanKill();
    }

    public Doings Doings { get; }
    public Diary Diary { get; }
    public Questions Questions { get; } = new();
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
    public void PlayDay()
    {
        Day++;
        Diary.BeginDay();
        int steps = Day == 1 ? 0 : Progress.Steps;
        int trophies = Progress.Trophies;
        double goal = (Day - 1) * life.RacesADay;
        foreach (var (hour, share) in life.Sittings)
        {
            goal += (double)life.RacesADay * share / life.Sittings.Sum(sitting => sitting.Races);
            ComeBackAt(firstDay.AddDays(Day - 1).AddHours(hour));
            double? leavesAt = Time.RealNow + 60 * life.MinutesASitting;
            Persist(player.CollectWhatWaits);
            if (PlayerProfile.RaceCount > 0) // before, the lessons allow nothing else
                waiting = Progress.Waiting(life.TakesBreaks).ToDictionary(what => what, what => waiting.GetValueOrDefault(what) + 1);
            Persist(() => RaceUntil(() => leavesAt is { } end ? Time.RealNow >= end : Doings.RacesStarted >= Math.Round(goal)));
            Persist(player.Leave);
            if (Finding != null)
                return;
        }
        Persist(() => player.BuyLivery(keepsOne: Progress.Steps > steps));
        findings.Add((life.IsIdle ? null : EmptyDay(steps)) ?? Unclaimed(trophies));
        Diary.EndDay(Doings.UpgradesBought, Questions.Count);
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
    string? Unclaimed(int trophiesInMorning)
    {
        if (waiting.FirstOrDefault(one => one.Value >= SittingsToClaim) is { Key: { } what })
            return $"In {SittingsToClaim} sittings, {what} could not be had.";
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
    void RaceUntil(Func<bool> hasEnough)
    {
        player.TidyUp();
        while (!hasEnough())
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
        Questions.Look(player.IsOnTheWay);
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
