namespace Tools;

/// <summary>
/// Presses each button, on the first page that offers it: once, to proofread what follows, again, to see what that costs, and
/// with a hand that was tapping there before.
/// So a button is also tried when only a rare state of the game shows it.
/// </summary>
/// <param name="goesOn">Off: each is pressed only once, which takes a third of the time.</param>
sealed class PagePresses(bool goesOn)
{
    const float Settling = 1.5f;

    readonly HashSet<Known> tried = [];

    public int Count => tried.Count;

    /// <param name="open">Shows the page in a new world.</param>
    public IEnumerable<(string Button, Finding Finding)> Try(Action open)
    {
        foreach (var button in TargetsOn(open).ConvertAll(Know).Where(tried.Add))
        {
            // Places do not count: a tooltip covers texts, and a page that stops the time leaves a popup half way in.
            var findings = Proofreader.Read(() => Press(open, button));
            foreach (var finding in findings.Where(finding => !finding.DependsOnPlace))
                yield return (button.Words, finding);
            foreach (string result in goesOn ? SecondPresses.Try(() => Find(open, button)) : [])
                yield return (button.Words, new(Flaw.SecondPress, "", result));
            foreach (string rhythm in goesOn ? TappingHand.RefusedBy(() => Find(open, button)) : [])
                yield return (button.Words, new(Flaw.Refusal, "", rhythm));
        }
    }

    static void Press(Action open, Known button) => Pointer.Tap(Find(open, button).Spot);

    static Target Find(Action open, Known button) => TargetsOn(open).First(target => Know(target) == button);

    static List<Target> TargetsOn(Action open)
    {
        open();
        Host.Advance(Settling);
        return Target.AllInReach();
    }

    static Known Know(Target target) => new(target.Sort, $"{target}");

    /// <summary>What a button is known by when its page is built anew.</summary>
    sealed record Known(object Sort, string Words);
}
