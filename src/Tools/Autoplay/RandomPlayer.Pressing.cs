namespace Tools;

/// <summary>What it presses, and what it types.</summary>
partial class RandomPlayer
{
    const float ThriftySeconds = 70 * 60;

    static readonly string[] oddTexts = ["", " ", "<b>Bo</b>", "a'; --", "{0}%s\\", "Żółć", "سباق", "🏁🏁🏁", "a_b-c?d+e", new('W', 300)];

    readonly Curiosity curiosity = new(new(seed + 1));
    readonly bool skipsFilm = seed % 3 == 0;

    /// <summary>How often it takes a pack. Who has one sees no more breaks, and who took them all would never be short of anything.</summary>
    double Greed => seed % 2 == 0 ? .4 : Time.RealNow < ThriftySeconds ? 0 : .15;

    /// <summary>The longer it has wanted to race, the less it strays.</summary>
    double Distraction => GameController.InMainMenuScene ? .2 / (1 + (Time.RealNow - looksAroundUntil) / 30) : .2;

    /// <summary>The screens between the menu and a race. From all others the way there leads back.</summary>
    static bool IsOnWayToRace =>
        !GameController.InMainMenuScene || Scenes.Find<BaseScreen>() is null or PlayScreen or RaceTypeSelectionScreen or RaceSetupScreen;

    void PressSomething()
    {
        var targets = Target.AllInReach();
        if (IsLookingAround)
            targets.RemoveAll(LeadsToRace);
        if (!skipsFilm || Chance(.95))
            targets.RemoveAll(target => target.Element == Film?.SkipButton);
        if (Choose(targets) is not { } target)
            return;
        curiosity.NotePress(target, targets);
        if (target.Shortcut is { } key && Chance(.3))
        {
            Trail.Note($"key {key} for {target}");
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
        if (Scenes.Find<PurchaseQuestion>() != null && back != null && !Chance(Greed))
            return back;
        if (Scenes.Find<SponsorBreak>() != null && Chance(.9))
            return null;
        if (IsLookingAround)
            return onwards != null && Chance(.2) ? onwards : curiosity.Pick(targets);
        if (Chance(Distraction))
            return curiosity.Pick(targets);
        if (Scenes.Find<RaceTypeSelectionScreen>() != null && Chance(.3))
            return curiosity.Pick(targets); // Enter alone would never take the other door
        bool closesPopup = Scenes.Find<Popup>() != null && (onwards == null || Chance(.25));
        if (back != null && (closesPopup || !IsOnWayToRace))
            return back;
        if (onwards != null)
            return onwards;
        return Chance(.15) ? curiosity.Pick(targets) : null; // mostly a show is running
    }

    static bool LeadsToRace(Target target) => target.Element == MenuController.Existing?.playScreen.regimeSelect.acceptButton;

    void Press(Target target)
    {
        bool isDouble = Chance(.1);
        Trail.Note($"presses {target}{(isDouble ? " twice" : "")}");
        Pointer.Tap(target.Spot);
        if (!isDouble)
            return;
        if (Chance(.5))
            Wait(whim.NextSingle() * .2f);
        Pointer.Tap(target.Spot);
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
        Trail.Note($"types \"{text}\"");
        Keyboard.Type(text);
        Wait(.2f);
        if (Chance(.5))
            Tap(Key.Enter);
    }
}
