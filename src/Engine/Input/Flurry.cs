namespace Engine;

/// <summary>
/// Presses that follow each other too quickly for the player to have seen what the last one brought: a double click, or
/// the taps that hurry a show. A <see cref="Pressable.IsWary"/> button that comes into their way does not take them.
/// </summary>
static class Flurry
{
    const float Gap = .35f;
    const float Patience = 1.2f; // who still taps after that has seen the button, and means it

    static double goesOnUntil, takenAt;
    static Pressable? taker;

    static Flurry() => Statics.EmptiedBy(() =>
    {
        goesOnUntil = 0;
        takenAt = 0;
        taker = null;
    });

    /// <summary>Whether a press that came now would belong to a flurry that was meant for something else.</summary>
    public static bool WouldHit(Pressable button) =>
        Time.RealNow < goesOnUntil
        && (taker != button || takenAt < button.ShownAt)
        && Time.RealNow - Math.Max(takenAt, button.ShownAt) < Patience;

    /// <summary>After a click or an Enter has been handed on, whether or not anybody took it.</summary>
    public static void Note() => goesOnUntil = Time.RealNow + Gap;

    public static void TakenBy(Pressable button)
    {
        taker = button;
        takenAt = Time.RealNow;
    }
}
