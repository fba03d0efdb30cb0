namespace Kerbstorm;

public class ProgressData
{
    public string LevelName = "";
    public List<string> OpenedTracks = [];
    public List<string> OpenedBoosters = [];
    public List<string> OpenedCars = [];
    public List<string> bossCarsToUncloks = [];
}
