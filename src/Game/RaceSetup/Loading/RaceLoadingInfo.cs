namespace Kerbstorm;

/// <summary>What the loading screen says of the race.</summary>
public class RaceLoadingInfo
{
    public string trackName = "";
    /// <summary>Which race of its series, from 1.</summary>
    public int currentLap;

    public RaceLoadingInfo() { }

    public RaceLoadingInfo(string trackName, int currentLap)
    {
        this.trackName = trackName;
        this.currentLap = currentLap;
    }
}
