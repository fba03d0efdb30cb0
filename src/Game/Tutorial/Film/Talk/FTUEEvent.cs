namespace Kerbstorm;

/// <summary>What a speech box reports when it opens.</summary>
public sealed record FTUEEvent(int tutorialNB, int tutorialStepNB, string tutorialStepName);
