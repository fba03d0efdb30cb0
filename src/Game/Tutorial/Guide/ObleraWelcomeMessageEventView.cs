namespace Kerbstorm;

/// <summary>The guide greets a new player after the first race.</summary>
public sealed class ObleraWelcomeMessageEventView : GuideSpeechView
{
    public const string Path = "Popups/NotifyPopups/ObleraWelcomeMessageEventView";

    GuideWelcome face = null!;

    public Button iAmInButton => face.Answer;

    public void SetObleraWelcomMessageEventView(BossAsset guide, SpechAsset speech)
    {
        face = Fill(guide, speech, "Guide_IAmIn", OnPressedIamInButton);
        OnPressedTellMeButton();
    }

    /// <summary>She tells without being asked, so there is no button for it.</summary>
    public void OnPressedTellMeButton() => face.Speech = Texts.Find("ObleraInfoSpeeches", "ObleraWelcomeSpeech_1");

    /// <summary>Without fading: the hub has no car to show yet.</summary>
    public void OnPressedIamInButton()
    {
        PlayerProfile.ShowObleraWelcomeMessage = false;
        CloseAtOnce();
    }
}
