namespace Kerbstorm;

/// <summary>The guide's comment under the last table of a league.</summary>
public sealed class EndGameResultObleraNotification : Element
{
    const float Way = .5f;

    static readonly Vector2 subPoint = new(0, 320);

    public SpechLabel? currentSpeechLabel { get; private set; }

    public void SetObleraNotification(string text)
    {
        currentSpeechLabel?.Destroy();
        currentSpeechLabel = new() { Offset = subPoint };
        currentSpeechLabel.SetSpechLabel(GameData.GetObleraBossData().headSprite, text);
        Add(currentSpeechLabel);
    }

    public void AnimateSpeech() => currentSpeechLabel?.SlideTo(default, Way).Ease(Ease.OutCubic).RealTime();

    public void GoSubPoint() => currentSpeechLabel?.SlideTo(subPoint, Way).Ease(Ease.InCubic).RealTime();
}
