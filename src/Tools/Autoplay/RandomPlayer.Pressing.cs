namespace Tools;

/// <summary>What it presses, and what it types.</summary>
partial class RandomPlayer
{
    static readonly string[] oddTexts = ["", " ", "<b>Bo</b>", "a'; --", "{0}%s\\", "Żółć", "سباق", "🏁🏁🏁", "a_b-c?d+e", new('W', 300)];

    readonly Dictionary<object, int> presses = [];

    /// <summary>How often it takes a pack. Packs cost nothing, and who took them all would never be short of anything.</summary>
    readonly double greed = seed % 2 == 0 ? .5 : .1;

    /// <summary>The longer it has wanted to race, the less it strays.</summary>
    double Distraction => GameController.InMainMenuScene ? .2 / (1 + (Time.RealNow - looksAroundUntil) / 30) : .2;

    /// <summary>The screens between the menu and a race. From all others the way there leads back.</summary>
    static bool IsOnWayToRace =>
        !GameController.InMainMenuScene || Scenes.Find<BaseScreen>() is null or PlayScreen or RaceTypeSelectionScreen or RaceSetupScreen;

    void PressSomething()
    {
        if (Choose(Target.AllInReach()) is not { } target)
            return;
        presses[target.Sort] = presses.GetValueOrDefault(target.Sort) + 1;
        if (target.Shortcut is { } key && Chance(.3))
        {
            trail.Note($"key {key} for {target}");
            Keyboard.Press(key);
        }
        else
            Press(target);
        if (target.Element is TextField field)
            TypeInto(field);
    }

    /// <summary>None: it waits.</summary>
    Target? Choose(List<Target> targets)
    {
        if (targets.Count == 0)
            return null;
        var onwards = targets.FindLast(target => target.Shortcut == Key.Enter);
        var back = targets.FindLast(target => target.Shortcut == Key.Escape);
        if (Scenes.Find<PurchaseQuestion>() != null && back != null && !Chance(greed))
            return back;
        if (IsLookingAround)
            return onwards != null && !LeadsToRace(onwards) && Chance(.2) ? onwards : Tempting(targets);
        if (Chance(Distraction))
            return Tempting(targets);
        if (Scenes.Find<RaceTypeSelectionScreen>() != null && Chance(.3))
            return Tempting(targets); // Enter alone would never take the other door
        bool isDetour = !IsOnWayToRace || onwards == null && Scenes.Find<Popup>() != null;
        return (isDetour ? back ?? onwards : onwards) ?? (Chance(.15) ? Tempting(targets) : null);
    }

    /// <summary>First the sort, so that a long list does not outweigh the button that closes it.</summary>
    Target Tempting(List<Target> targets)
    {
        var sorts = targets.GroupBy(target => target.Sort).Select(sort => sort.ToList()).ToList();
        return Weighed(Weighed(sorts, sort => sort.Max(Appeal) / Math.Sqrt(1 + presses.GetValueOrDefault(sort[0].Sort))), Appeal);
    }

    double Appeal(Target target) => target.Element switch
    {
        Button { Kind: ButtonKind.Negative } button when button.Above<DeleteAccountQuestion>() != null => .003,
        Button { Kind: ButtonKind.Negative } => GameController.InGameScene ? .05 : .5,
        LanguageButton => .2,
        _ when IsLookingAround && LeadsToRace(target) => .02,
        var element when element.AllBelow<Badge>().Exists(badge => badge is { IsShown: true, Text: not "" }) => 4,
        Button { Kind: ButtonKind.Primary or ButtonKind.Positive } or TextField => 3,
        _ => 1,
    };

    static bool LeadsToRace(Target target) => target.Element == MenuController.Existing?.playScreen.regimeSelect.acceptButton;

    T Weighed<T>(List<T> things, Func<T, double> weigh)
    {
        var weights = things.ConvertAll(thing => weigh(thing));
        double left = whim.NextDouble() * weights.Sum();
        int index = weights.FindIndex(weight => (left -= weight) < 0);
        return things[Math.Max(0, index)];
    }

    void Press(Target target)
    {
        bool isDouble = Chance(.1);
        trail.Note($"presses {target}{(isDouble ? " twice" : "")}");
        Click(target.Spot);
        if (!isDouble)
            return;
        if (Chance(.5))
            Wait(whim.NextSingle() * .2f);
        Click(target.Spot);
    }

    static void Click(Vector2 spot)
    {
        Pointer.MoveTo(spot);
        Pointer.Press();
        Pointer.Release();
    }

    void TypeInto(TextField field)
    {
        Wait(.2f);
        if (!field.IsFocused)
            return;
        if (Chance(.8))
            Keyboard.Press(Key.A, control: true);
        Wait(0);
        string text = Chance(.25) ? Pick(oddTexts) : $"Racer{whim.Next(1000)}";
        doings.Count("texts typed");
        trail.Note($"types \"{text}\"");
        Keyboard.Type(text);
        Wait(.2f);
        if (Chance(.5))
            Tap(Key.Enter);
    }
}
