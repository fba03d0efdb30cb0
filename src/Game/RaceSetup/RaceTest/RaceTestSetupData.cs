namespace Kerbstorm;

/// <summary>A race as it was set up on the test screen. The three lists have one entry a racer.</summary>
public class RaceTestSetupData
{
    public string regimeName = "";
    public string trackName = "";
    public int lapCount;
    public int racerCount;
    public List<string> carIds = [];
    public List<bool> abilityState = [];
    public List<int> pollPositions = [];
}
