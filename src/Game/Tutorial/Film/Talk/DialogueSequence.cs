namespace Kerbstorm;

/// <summary>One speech box of a dialogue, and for how many seconds it stands.</summary>
public sealed record DialogueSequence(NewTutorialSpeech Dialogue, float Duration = 2)
{
    public OnFinished? onFinishedEvent { get; init; }
    /// <summary>The picture goes dark after it.</summary>
    public bool DoFade { get; init; }
}
