namespace Kerbstorm;

static class AbilityExtensions
{
    /// <summary>Runs a routine in place of the one that is held, so that a repeated effect begins anew.</summary>
    public static void Restart(this Living owner, ref Sequence? held, IEnumerator<Wait> steps)
    {
        var before = held;
        before?.Stop();
        var begun = owner.Run(steps);
        if (held == before) held = begun;
        else begun.Stop(); // its first stretch has set off a still newer one, as when two perks answer each other
    }

    /// <summary>Shows an effect from its beginning, with its sound, also when it is still to be seen.</summary>
    public static void Replay(this SceneObject effect)
    {
        effect.Active = false;
        effect.Active = true;
    }

    /// <summary>Tells why something was refused, in the player's language where there is a text for it.</summary>
    public static void Tell(this Action<string>? listeners, string key, string fallback) =>
        LocalizationController.GetTranslateText("RegimeScene", key, text => listeners?.Invoke(string.IsNullOrEmpty(text) ? fallback : text));
}
