namespace Kerbstorm;

public static class ProgressProfile
{
    /// <summary>What each level of the regime opens.</summary>
    public static List<ProgressData> GetProgressData(string regimeId) =>
        Assets.Find<GameProgress>("Balance/Progress/GameProgress")?.GetProgressDatas(regimeId) ?? [];
}
