namespace Tools;

/// <summary>What draws a player: that which it has seldom pressed, and that which led to such things the last time.</summary>
sealed class Curiosity(Random whim)
{
    const double Fading = .75; // of a promise, with each press on the way
    const double WearOfALook = .15; // a press counts 1

    readonly Dictionary<object, double> wear = [];
    readonly Dictionary<object, double> promises = [];
    HashSet<object> seenBefore = [];
    object? lastPressed;

    /// <summary>First the sort, so that a long list does not outweigh the button that closes it.</summary>
    public Target Pick(List<Target> targets)
    {
        var sorts = targets.GroupBy(target => target.Sort).Select(sort => sort.ToList()).ToList();
        return Weighed(Weighed(sorts, sort => sort.Max(Worth)), Appeal);
    }

    /// <param name="targets">All that could have been pressed instead.</param>
    public void NotePress(Target pressed, List<Target> targets)
    {
        var newcomers = targets.FindAll(target => !seenBefore.Contains(target.Sort) && target.Shortcut != Key.Escape);
        if (lastPressed != null)
            promises[lastPressed] = Fading * newcomers.Select(Worth).DefaultIfEmpty().Max();
        seenBefore = [.. targets.Select(target => target.Sort)];
        lastPressed = pressed.Shortcut == Key.Escape ? null : pressed.Sort;
        Wear(pressed.Sort, 1);
        foreach (var sort in newcomers.Select(target => target.Sort).Distinct())
            Wear(sort, WearOfALook);
    }

    void Wear(object sort, double by) => wear[sort] = wear.GetValueOrDefault(sort) + by;

    double Worth(Target target)
    {
        double novelty = Appeal(target) / (1 + wear.GetValueOrDefault(target.Sort));
        return Math.Max(novelty, promises.GetValueOrDefault(target.Sort));
    }

    static double Appeal(Target target) => target.Element switch
    {
        Button { Kind: ButtonKind.Negative } button when button.Above<DeleteAccountQuestion>() != null => .002,
        Button { Kind: ButtonKind.Negative } when GameController.InGameScene => .01,
        _ when target.HasBadge => 4,
        Button { Kind: ButtonKind.Primary or ButtonKind.Positive } or TextField => 2,
        _ => 1,
    };

    T Weighed<T>(List<T> things, Func<T, double> weigh)
    {
        var weights = things.ConvertAll(thing => weigh(thing));
        double left = whim.NextDouble() * weights.Sum();
        int index = weights.FindIndex(weight => (left -= weight) < 0);
        return things[Math.Max(0, index)];
    }
}
