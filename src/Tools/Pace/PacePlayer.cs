namespace Tools;

/// <summary>Takes the nearest way to the next race by the pointer, and turns down what is offered on it.</summary>
/// <param name="tapsEvery">Seconds, wherever the last button was. None: it sees every show to its end.</param>
sealed class PacePlayer(float? tapsEvery)
{
    const float ReadsFor = 1;
    const float LongestShow = 6; // some go on by themselves, and could also be tapped away

    Pressable? seen;
    double seenAt = Time.RealNow, tappedAt = Time.RealNow;
    Vector2 place = Canvas.Size / 2;

    /// <summary>In each frame.</summary>
    /// <param name="button">Where the way goes on. None: a tap may hurry it.</param>
    public void Act(Pressable? button)
    {
        if (button != seen)
        {
            seen = button;
            seenAt = Time.RealNow;
        }
        if (tapsEvery is { } seconds ? Time.RealNow - tappedAt < seconds : !HasSeenEnough())
            return;
        tappedAt = Time.RealNow;
        if (button != null && !Target.IsTouched(button, place)) // otherwise the hand stays where it is
            place = button.Place;
        Pointer.Tap(place);
        seen = null;
    }

    bool HasSeenEnough() => seen != null && Time.RealNow - seenAt > (IsShow(seen) ? LongestShow : ReadsFor);

    static bool IsShow(Pressable button) => button is not (Button or IconButton) && button.Name != "NextCard";
}
