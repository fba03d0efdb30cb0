namespace Kerbstorm;

static class AbilityExtensions
{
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
