namespace Kerbstorm;

/// <summary>Covers the screen for a moment: around an advert, and while the menu settles.</summary>
public sealed class AdBanner : KeptService<AdBanner>
{
    public const string BlockerTemplate = "Popups/SecureMain";
    /// <summary>In front of every screen and popup.</summary>
    internal const int Lift = 20;

    Cover? interstitial, rewarded;

    sealed record Cover(Element Overlay, Tween Wait);

    /// <param name="time">Real seconds.</param>
    public static void SpawnAdBanner(float time, Action? completed) => Instance.Replace(ref Instance.interstitial, time, completed);
    public static void SpawnRewardedAdBanner(float time, Action? completed) => Instance.Replace(ref Instance.rewarded, time, completed);

    /// <summary>No press reaches the menu for a second of game time.</summary>
    public static void SecureMainMenu()
    {
        var blocker = GameData.GetObjectFromResources(BlockerTemplate)!.Make();
        Scenes.Keep(blocker);
        blocker.Active = true;
        Instance.After(1, blocker.Destroy);
    }

    /// <summary>The overlay goes with its scene; its wait goes on.</summary>
    void Replace(ref Cover? cover, float time, Action? completed)
    {
        Dissolve.Begin();
        cover?.Wait.Stop();
        cover?.Overlay.Destroy();
        var overlay = Scenes.Current.Add(new Element("Before the advert")
        {
            Lift = Lift,
            Children =
            [
                new Veil(),
                new Label(SponsorBreak.Table, "OneMoment") { Style = Style.Heading, Colour = Tone.TextSoft },
            ]
        });
        cover = new(overlay, After(time, () =>
        {
            overlay.Destroy();
            completed?.Invoke();
        }).RealTime());
    }
}
