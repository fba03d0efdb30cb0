namespace Tools;

/// <summary>Watches buttons shake their heads at a hand that taps on. Who goes on pressing one of them in spite of that means it.</summary>
static class Insistence
{
    const float Least = 1; // the first of those presses may have been refused in silence, as half of a double click
    const float Rest = 1;

    static Pressable? refusing;
    static double refusedAt, since;

    static Insistence()
    {
        Game.Define();
        Pressable.Refuse += Note;
    }

    /// <summary>Whether the button that takes a press now has refused the same hand for so long.</summary>
    public static bool Wins(Element taker) => taker == refusing && IsGoingOn && Time.RealNow - since >= Least;

    static bool IsGoingOn => Time.RealNow - refusedAt < Rest;

    static void Note(Pressable button)
    {
        if (button != refusing || !IsGoingOn)
            since = Time.RealNow;
        refusing = button;
        refusedAt = Time.RealNow;
    }
}
