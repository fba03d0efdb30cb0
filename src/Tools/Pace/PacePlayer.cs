namespace Tools;

/// <summary>Takes the nearest way to the next race by the pointer, and turns down what is offered on it.</summary>
/// <param name="watches">Sees every show to its end. Otherwise taps twice a second, wherever the last button was.</param>
sealed class PacePlayer(bool watches)
{
    const float TapEvery = .5f, ReadsFor = 1;
    const float LongestShow = 6; // some go on by themselves, and could also be tapped away

    Pressable? seen;
    double seenAt = Time.RealNow, tappedAt = Time.RealNow;
    Vector2 place = Canvas.Size / 2;

    /// <summary>In each frame.</summary>
    /// <param name="declines">What stands in the way is an offer.</param>
    public void Act(bool declines)
    {
        var button = Keyboard.Reachable(one => one.Shortcut == (declines ? Key.Escape : Key.Enter)).LastOrDefault();
        if (button != seen)
        {
            seen = button;
            seenAt = Time.RealNow;
        }
        if (watches ? !HasSeenEnough() : Time.RealNow - tappedAt < TapEvery)
            return;
        tappedAt = Time.RealNow;
        if (Pointer.Aim is not TapToGoOn) // there the hand can stay where it is
            place = button?.Place ?? place;
        Pointer.Tap(place);
        seen = null;
    }

    bool HasSeenEnough() => seen != null && Time.RealNow - seenAt > (IsShow(seen) ? LongestShow : ReadsFor);

    static bool IsShow(Pressable button) => button is not (Button or IconButton) && button.Name != "NextCard";
}
