namespace Kerbstorm;

/// <summary>What each level of a regime opens.</summary>
public class GameProgress : Asset
{
    public List<ProgressData> GetProgressDatas(string regimeId) => throw new NotImplementedException();
}
