using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// Presses a button twice, quickly, with the pointer and with Enter, and compares what became of it with what one press does:
/// the second half of a double click should spend nothing, start nothing and leave nothing.
/// </summary>
static partial class SecondPresses
{
    const float Settling = 2;

    static readonly float[] gaps = [.15f, .3f];

    /// <param name="find">Opens the page, and finds the button on it.</param>
    public static IEnumerable<string> Try(Func<Target> find)
    {
        foreach (bool isByKey in new[] { false, true })
            foreach (float gap in gaps)
                if (Difference(After(find, gap, isByKey, isDouble: false), After(find, gap, isByKey, isDouble: true)) is { Length: > 0 } change)
                {
                    yield return $"{(isByKey ? "Enter" : "click")} after {gap} s {change}";
                    break; // the other gap hits the same
                }
    }

    static State After(Func<Target> find, float gap, bool isByKey, bool isDouble)
    {
        var (button, spot) = find();
        if (isByKey)
            Keyboard.Focus = button as Pressable;
        Press();
        Host.Advance(gap);
        if (isDouble)
            Press();
        Host.Advance(Settling);
        return new(Owned(), Standing());

        void Press()
        {
            if (isByKey)
                Keyboard.Press(Key.Enter);
            else
                Pointer.Tap(spot);
        }
    }

    static string Difference(State one, State two)
    {
        var spent = new Goods();
        foreach (var (what, amount) in one.Goods)
            spent.With(what, Math.Max(0, amount - two.Goods.GetValueOrDefault(what)));
        string price = $"{spent}";
        return (price, one.Standing == two.Standing) switch
        {
            ("", true) => "",
            ("", false) => $"leaves {one.Standing} for {two.Standing}",
            _ => $"spends {price}",
        };
    }

    static Goods Owned()
    {
        var owned = new Goods();
        foreach (var (what, amount) in Progress.Whole())
            owned.With(MadeUpId().Replace(what, "#"), amount); // missions and chests have another each time
        return owned;
    }

    [GeneratedRegex("[0-9a-f]{8}-[0-9a-f-]{27}")]
    private static partial Regex MadeUpId();

    /// <summary>The scene with all screens and popups that are open.</summary>
    static string Standing() => string.Join(" + ",
        Scenes.FindAll<Element>()
            .Where(element => element is BaseScreen or Popup or SponsorBreak && element.IsShown)
            .Select(element => element.GetType().Name)
            .Prepend(Scenes.Current.Name)
            .Distinct());

    sealed record State(Goods Goods, string Standing);
}
