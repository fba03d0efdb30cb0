namespace Kerbstorm;

/// <summary>Waits for the play screen, where all of its kind are played together.</summary>
public interface ICollectableMessages;
