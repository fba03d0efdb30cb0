namespace Kerbstorm;

/// <summary>One line that somebody says.</summary>
public class SpechData
{
    /// <summary>Key of the text.</summary>
    public string speech = "";
    public Picture? spechSprite;
    /// <summary>Pause after it, seconds.</summary>
    public float timeToWait;
    public SpechDirection spechDirection;
}
