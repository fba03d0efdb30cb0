namespace Kerbstorm;

/// <summary>One level of the trophy road.</summary>
public class RT
{
    public string name = "";
    /// <summary>Trophies at which the level ends, or a legend level begins.</summary>
    public int minValue;
    public int levelValue;
    public List<RTPair> rTPairs = [];
}
