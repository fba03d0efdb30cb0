namespace Tools;

/// <summary>
/// A player who knows hardly any screen: it presses what can be reached, races with keys and swipes, and now and then does
/// nonsense. Between two races it looks around for a while, and then wants to race again.
/// </summary>
sealed partial class RandomPlayer(int seed, Machine machine, Doings doings, Trail trail) : Player(machine, trail)
{
    const float LongestLookAround = 300; // seconds

    static readonly Key[] raceKeys = [Key.Left, Key.Right, Key.A, Key.D, Key.One, Key.Two, Key.Three, Key.R, Key.Space];

    readonly Random whim = new(seed); // not the game's dice: what the player does must not change what they throw
    bool hasRaced;
    double looksAroundUntil;

    /// <summary>Now and then it is away for hours.</summary>
    public bool Leaps { get; init; }
    /// <summary>Of all that it does.</summary>
    public double NonsenseShare { get; init; }

    static TutorialTimelineController? Film => Scenes.Find<TutorialTimelineController>();

    bool IsLookingAround => GameController.InMainMenuScene && Time.RealNow < looksAroundUntil;

    public void Act()
    {
        MakePlans();
        if (Chance(NonsenseShare))
            Nonsense();
        else if (IsRacing && Chance(.98) || Film != null && Chance(.4))
            Drive();
        else if (IsLookingAround && Chance(.15))
            Scroll();
        else
            PressSomething();
        Wait(Chance(.2) ? 0 : whim.NextSingle() * 1.5f);
    }

    void MakePlans()
    {
        hasRaced |= GameController.InGameScene;
        if (!GameController.InMainMenuScene)
            looksAroundUntil = Math.Max(looksAroundUntil, Time.RealNow);
        bool isAtHub = GameController.InMainMenuScene && MenuController.Existing is { IsBusyWithMessages: false };
        if (!hasRaced || !isAtHub)
            return;
        hasRaced = false;
        bool isNew = PlayerProfile.RaceCount <= 1; // and wants to race first of all
        looksAroundUntil = Time.RealNow + (isNew ? 0 : Math.Pow(whim.NextDouble(), 2) * LongestLookAround);
    }

    void Drive()
    {
        if (Chance(.75))
        {
            Tap(Pick(raceKeys));
            return;
        }
        int side = whim.Next(2) * 2 - 1;
        Trail.Note(side < 0 ? "swipes left" : "swipes right");
        Drag(Canvas.Size / 2, new(side * 120, 0), seconds: .1f);
    }

    void Scroll()
    {
        var lists = Scenes.FindAll<ScrollView>().FindAll(list => list.End > 0 && Target.IsTouched(list, list.Place));
        if (lists.Count == 0)
            return;
        var list = Pick(lists);
        float way = (whim.NextSingle() - .65f) * 1000; // mostly onwards
        Trail.Note($"scrolls {list.Name} by {way:0}");
        if (Chance(.5))
        {
            Drag(list.Place, list is SnapList ? new(way, 0) : new(0, way), seconds: 0);
            return;
        }
        Pointer.MoveTo(list.Place);
        Pointer.Turn(way / 100);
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

    bool Chance(double share) => whim.NextDouble() < share;
    T Pick<T>(IReadOnlyList<T> things) => things[whim.Next(things.Count)];
}
