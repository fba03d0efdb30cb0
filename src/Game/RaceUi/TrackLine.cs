namespace Kerbstorm;

/// <summary>The small map.</summary>
public class TrackLine : Element
{
    public Dictionary<CarStatistic, Element> sortOnMapDictionary = [];
}
