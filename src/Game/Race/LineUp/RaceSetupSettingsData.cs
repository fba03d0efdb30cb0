namespace Kerbstorm;

/// <summary>A race set-up that the player left, as it is stored for its league.</summary>
public class RaceSetupSettingsData
{
    public string? raceType;
    public string regimeName = "";
    public int racerCount;
    public string selectedCarId = "";
    /// <summary>Name and laps.</summary>
    public List<SeriazablePair<string, int>> tracksOfLeague = [];
    public bool accepted;
    public int polePosition;
    public List<string>? opponents;
}
