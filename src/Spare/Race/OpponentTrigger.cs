namespace Kerbstorm;

/// <summary>Marks a trigger that is meant for opponents.</summary>
public class OpponentTrigger : Component;
