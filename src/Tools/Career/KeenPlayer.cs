namespace Tools;

/// <summary>
/// A player who wants to win. It knows the screens and reads the store to decide, but acts only by the pointer and the keys.
/// </summary>
sealed partial class KeenPlayer(int seed, Lifestyle life, Machine machine, Trail trail) : Player(machine, trail)
{
    // In seconds.
    const float Glance = .4f, LongestWaitForButton = 3, LongestWaitForShow = 10;

    static readonly Key[] lessonKeys = [Key.Left, Key.Right, Key.One, Key.Two, Key.Three, Key.R, Key.Space];

    readonly Random whim = new(seed);
    readonly Curiosity curiosity = new(new(seed + 1));
    double pressedAt;
    /// <summary>In this sitting. It has the patience for one such break of each kind.</summary>
    bool wantsExtraCard = life.TakesBreaks, wantsLaunch = life.TakesBreaks, wantsFreeSlot = life.TakesBreaks;

    /// <summary>Its last press only led on, and was not for something that it wanted to see.</summary>
    public bool IsOnTheWay { get; private set; }

    /// <summary>In the offer that asks who has none left.</summary>
    public static Button? RaceWithoutLaunch => Scenes.Find<GetYourPerfectLaunch>() is { } offer
        ? offer.AllBelow<Button>().Find(button => button.IsShown && button.Pressed == offer.OnPressedRace)
        : null;

    static MenuController? Menu => GameController.InMainMenuScene ? MenuController.Existing : null;
    static RegimeSelect? Hub => Menu?.playScreen.regimeSelect;

    static bool IsDriving => IsRacing && GameUiController.Instance is not { elimationEndGameResult.IsShown: true };
    static bool IsAtHub => Menu is { IsBusyWithMessages: false } && InReach(Hub!.acceptButton) != null;

    /// <summary>Through the start, lessons, races and messages, until the hub is calm.</summary>
    public void ReachHub()
    {
        do
        {
            while (!IsAtHub)
                GoOn(toRace: false);
            Wait(Glance);
        }
        while (!IsAtHub);
    }

    /// <param name="toRace">Otherwise it leaves whatever has nothing to give.</param>
    void GoOn(bool toRace)
    {
        if (IsDriving && !RaceSettings.IsTutorial && Time.Scale > 0)
        {
            Drive();
            return;
        }
        if (Scenes.Find<SponsorBreak>() != null)
            Wait(SponsorBreak.Seconds);
        else if (IsDriving)
            Tap(lessonKeys[whim.Next(lessonKeys.Length)]);
        else if (Choose(Target.AllInReach().FindAll(IsWelcome), toRace) is { } target)
        {
            IsOnTheWay = true;
            Press(target);
        }
        Wait(Glance);
    }

    /// <summary>None: it waits.</summary>
    Target? Choose(List<Target> targets, bool toRace)
    {
        var onwards = targets.FindLast(target => target.Shortcut == Key.Enter);
        var back = targets.FindLast(target => target.Shortcut == Key.Escape);
        if (Scenes.Find<PurchaseQuestion>() != null)
            return back;
        if (targets.Find(target => target.Element == RaceWithoutLaunch) is { } without)
        {
            bool accepts = wantsLaunch;
            wantsLaunch = false;
            return accepts ? onwards : without;
        }
        if (targets.Find(target => IsClaim(target.Element)) is { } claim)
            return claim;
        if (wantsExtraCard && targets.Find(target => IsExtraCard(target.Element)) is { } card)
        {
            wantsExtraCard = false;
            return card;
        }
        if (Scenes.Find<WatchAndWinTab>() is { checkHour: false } && targets.Exists(IsOnLadder) && !IsTiredOfWaiting)
            return null; // the next rung is being unlocked
        bool goesOn = toRace && Menu is { notifyPopup.IsShown: false } || Menu == null;
        if ((goesOn ? onwards ?? back : back ?? onwards) is { } usual && (usual == onwards || !goesOn || IsTiredOfWaiting))
            return usual;
        if (targets.Count == 0 || !IsTiredOfWaiting)
            return null;
        // A lesson leaves only the thing that it points at.
        var guess = targets.Find(target => target.Element is BottomButton { baseScreen: PlayScreen, IsChosen: false }) ?? curiosity.Pick(targets);
        curiosity.NotePress(guess, targets);
        return guess;
    }

    static bool IsOnLadder(Target target) => target.Element.Above<WatchAndWinTab>() != null;

    bool IsTiredOfWaiting => Time.RealNow - pressedAt > LongestWaitForShow;

    /// <summary>It gives something and costs nothing.</summary>
    static bool IsClaim(Element button) =>
        button == button.Above<CalendarDay>()?.Claim
        || button == button.Above<LadderRung>()?.Watch && AdvertisementController.IsRewardedVideoAvailable()
        || button is Button { Shortcut: Key.Enter } && (button.Above<GetYourBetCoinPopup>() != null || button.Above<VipGiftPopup>() != null)
        || button == button.Above<MissionTab>()?.claimButton
        || button.Above<ProgressSeperator>() is { } row && ClaimsOf(row).Contains(button)
        || button == button.Above<TournamentPopup>()?.claimButton
        || button == button.Above<OpenStarLootPopup>()?.unlockButton
        || button == button.Above<OpenStarLootPopup>()?.openButton;

    bool IsWelcome(Target target) => life.TakesBreaks || target.Element is not Button { Icon: { } icon } || icon != MenuIcons.Break;

    static bool IsExtraCard(Element button) =>
        button == button.Above<LootCardView>()?.watchAddButton && AdvertisementController.IsRewardedVideoAvailable();

    static Target? InReach(Element? element) => element is { Alive: true } ? Target.Of(element) : null;

    void Press(Target target)
    {
        Trail.Note($"presses {target}");
        pressedAt = Time.RealNow;
        Pointer.Tap(target.Spot);
    }

    /// <summary>Scrolls to it and waits a little for it. False: it did not come within reach.</summary>
    bool Press(Element? element)
    {
        for (double end = Time.RealNow + LongestWaitForButton; element is { Alive: true } && Time.RealNow < end; Wait(Glance))
        {
            if (InReach(element) is not { } target)
            {
                ScrollTo(element);
                continue;
            }
            IsOnTheWay = false;
            Press(target);
            Wait(2 * Glance);
            return true;
        }
        return false;
    }

    void ScrollTo(Element element)
    {
        const float Notch = 80;
        if (!element.IsShown || element.Above<ScrollView>() is not ({ } list and not SnapList) || !Target.IsTouched(list, list.Place))
            return;
        Pointer.MoveTo(list.Place);
        Pointer.Turn((list.Place.Y - element.Place.Y) / Notch);
    }
}
