namespace Kerbstorm;

/// <summary>A mark that props may carry; it does nothing by itself.</summary>
public class AiSlickTrigger : Component;
