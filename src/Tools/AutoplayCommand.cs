namespace Tools;

/// <summary>
/// A player without a window, from the first start on. It knows no screen: it presses what can be reached, races with keys
/// and swipes, and now and then does nonsense. It stops at the first error or dead end, and tells how it got there.
/// </summary>
sealed class AutoplayCommand(int seed)
{
    public const string Usage = "autoplay [--minutes 30] [--seed 1]   a player without a window; stops at the first error or dead end";

    const float FrameLength = 1 / 30f;
    const float LongestWithoutChoice = 30, LongestWithoutRace = 20 * 60; // seconds
    const int TrailLength = 40;

    static readonly Key[] raceKeys = [Key.Left, Key.Right, Key.A, Key.D, Key.One, Key.Two, Key.Three, Key.R, Key.Space];
    static readonly (int Width, int Height)[] windows = [(540, 960), (400, 711), (1280, 720), (600, 1400), (900, 1200)];

    readonly Random whim = new(seed); // not the game's dice: what the player does must not change what they throw
    readonly Queue<string> trail = [];
    readonly SortedDictionary<string, int> counts = [];
    GameController? race;
    bool hasEnded, isPaused;
    double lastChoice, lastRace;

    public static int Run(Arguments arguments) => new AutoplayCommand((int)arguments.Number("seed", 1)).Play(arguments.Number("minutes", 30));

    int Play(float minutes)
    {
        Exception? firstError = null;
        Log.Error = error => firstError ??= error;
        Log.Warning = warning => Count($"warning: {warning}");
        Clock.HandDriven = true;
        Dice.Seed(seed);
        using var session = Session.Open(null);
        Canvas.Resize(windows[0].Width, windows[0].Height);
        Host.Start(StartScene.Name);
        while (Time.RealNow < minutes * 60)
        {
            Act();
            string? trouble = firstError?.ToString() ?? DeadEnd();
            if (trouble != null)
                return Program.Fail($"{string.Join('\n', trail)}\n\nSeed {seed}, after {Stamp}: {trouble}\nOn the screen, {Sight.Words}");
        }
        Console.WriteLine($"{minutes} minutes without an error or a dead end");
        foreach (var (what, count) in counts)
            Console.WriteLine($"{count,7} {what}");
        return 0;
    }

    static string Stamp => TimeSpan.FromSeconds(Time.RealNow).ToString(@"h\:mm\:ss\.f");
    static bool IsRacing => GameController.InGameScene && !GameController.RaceIsEnded && !GameController.InPause;

    void Act()
    {
        var buttons = Keyboard.Reachable(_ => true);
        if (buttons.Count > 0)
            lastChoice = Time.RealNow;
        double mood = whim.NextDouble();
        if (mood < .06)
            Nonsense();
        else if (IsRacing && mood < .7)
            Tap(Pick(raceKeys));
        else if (IsRacing && mood < .98)
            Swipe();
        else if (buttons.Count > 0)
            Press(mood < .13 ? buttons.Find(button => button.Shortcut == Key.Enter) ?? Pick(buttons) : Pick(buttons));
        Wait(whim.Next(4) == 0 ? 0 : whim.NextSingle() * 1.5f);
    }

    void Nonsense()
    {
        switch (whim.Next(100))
        {
            case < 25:
                Note("taps anywhere");
                Drag(Anywhere(), default, seconds: 0);
                break;
            case < 45:
                Note("drags anywhere");
                Drag(Anywhere(), Anywhere() - Canvas.Size / 2, whim.NextSingle() * 3);
                break;
            case < 65:
                for (int i = whim.Next(2, 6); i > 0; i--)
                    Tap(Pick(Enum.GetValues<Key>()));
                break;
            case < 75:
                Note("holds the pointer down");
                Pointer.MoveTo(Anywhere());
                Pointer.Press();
                Tap(Pick(Enum.GetValues<Key>()));
                Wait(1);
                Pointer.Release();
                break;
            case < 85:
                var (width, height) = Pick(windows);
                Note($"makes the window {width}x{height}");
                Canvas.Resize(width, height);
                break;
            case < 92:
                Note("looks away");
                Host.Focus(false);
                Wait(whim.Next(5));
                Host.Focus(true);
                break;
            case < 96:
                Note("puts the window away");
                Host.Pause(true);
                Wait(whim.Next(5));
                Host.Pause(false);
                break;
            case < 99:
                Note("has a frame that hangs");
                Host.Frame(2);
                break;
            default:
                Count("starts the game anew");
                Scenes.Restart();
                break;
        }
    }

    void Tap(Key key)
    {
        Note($"key {key}");
        Keyboard.Press(key);
    }

    void Press(Pressable button)
    {
        Note($"presses {button.Name} {(button as Button)?.Text}");
        for (int presses = whim.Next(10) == 0 ? 2 : 1; presses > 0; presses--)
            Pointer.Tap(button);
    }

    void Swipe()
    {
        int side = whim.Next(2) * 2 - 1;
        Note(side < 0 ? "swipes left" : "swipes right");
        Drag(Canvas.Size / 2, new(side * 120, 0), seconds: .1f);
    }

    void Drag(Vector2 from, Vector2 way, float seconds)
    {
        Pointer.MoveTo(from);
        Pointer.Press();
        Wait(seconds);
        Pointer.MoveTo(from + way);
        Wait(0);
        Pointer.Release();
    }

    void Wait(float seconds)
    {
        for (int frames = (int)(seconds / FrameLength); frames >= 0; frames--)
        {
            Host.Frame(FrameLength);
            Watch();
        }
    }

    Vector2 Anywhere() => Canvas.Size * new Vector2(whim.NextSingle(), whim.NextSingle());
    T Pick<T>(IReadOnlyList<T> things) => things[whim.Next(things.Count)];

    void Watch()
    {
        if (race != null && !race.Alive)
        {
            if (!hasEnded)
                Count("leaves a race early");
            race = null;
        }
        if (!GameController.InGameScene)
            return;
        if (race == null)
        {
            race = GameController.Instance;
            hasEnded = false;
            lastRace = Time.RealNow;
            Count($"starts a race on {Scenes.Current.Name}");
        }
        if (!hasEnded && (hasEnded = Scenes.Find<EndGameResult>() != null || Scenes.Find<EliminationEndGameResult>() != null))
            Count("sees a result");
        if (isPaused != GameController.InPause && (isPaused = !isPaused))
            Count("pauses");
    }

    string? DeadEnd()
    {
        if (Time.RealNow - lastChoice > LongestWithoutChoice)
            return $"Nothing could be pressed for {LongestWithoutChoice} s.";
        if (Time.RealNow - lastRace > LongestWithoutRace)
            return $"No new race for {LongestWithoutRace / 60} minutes.";
        if (GameController.InGameScene && GameController.AllCars.Exists(car => !float.IsFinite(car.Actor.Position.LengthSquared())))
            return "A car is nowhere.";
        return !GameController.InGameScene && Time.Scale != 1 ? $"Outside a race, time runs at {Time.Scale}." : null;
    }

    void Count(string what)
    {
        counts[what] = counts.GetValueOrDefault(what) + 1;
        Note(what);
    }

    void Note(string what)
    {
        trail.Enqueue($"{Stamp} {Scenes.Current.Name}: {what}");
        if (trail.Count > TrailLength)
            trail.Dequeue();
    }
}
