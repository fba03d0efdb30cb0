namespace Kerbstorm;

/// <summary>The guide greets a new player after the first race.</summary>
public sealed class ObleraWelcomeMessageEventView : GuideSpeechView
{
    public const string Path = "Popups/NotifyPopups/ObleraWelcomeMessageEventView";

    public Button iAmInButton { get; private set; } = null!;

    public void SetObleraWelcomMessageEventView(BossAsset guide, SpechAsset speech) =>
        iAmInButton = Fill(guide, speech, "Guide_IAmIn", OnPressedIamInButton);

    /// <summary>Without fading: the hub has no car to show yet.</summary>
    public void OnPressedIamInButton()
    {
        PlayerProfile.ShowObleraWelcomeMessage = false;
        CloseAtOnce();
    }
}
