namespace Kerbstorm;

/// <summary>The guide says how a race is played.</summary>
public sealed class ObleraTutorialWelcomeMessageBox : GuideSpeechView
{
    protected override void OnCreated() => Fill(
        GameData.GetObleraBossData(),
        GameData.GetObliraGamePlayTutorialSpeech(),
        "Tutorial_Continue",
        Close,
        MenuWords.Word("Guide_TutorialTitle"));
}
