namespace Kerbstorm;

/// <summary>What happens so many seconds after a speech box has closed.</summary>
public sealed record OnFinished(float Delay, Action Event);
