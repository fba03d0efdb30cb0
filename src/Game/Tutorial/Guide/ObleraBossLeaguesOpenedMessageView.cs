namespace Kerbstorm;

/// <summary>The guide says what bosses are, before the first one calls.</summary>
public sealed class ObleraBossLeaguesOpenedMessageView : GuideSpeechView
{
    public Action? OnClosed;

    public void SetView(BossAsset guide, SpechAsset speech) =>
        Fill(guide, speech, "Tutorial_Continue", OnPressedClose, MenuWords.Word("Guide_BossesTitle"));

    public void OnPressedClose()
    {
        OnClosed?.Invoke();
        Close();
    }
}
