namespace Kerbstorm;

/// <summary>A player's progress in one regime at one moment.</summary>
public sealed class RegimeData
{
    public const int RegimeMaximumLevel = RegimeProfile.MaxLevelOfRegime;

    public string regimeId = "";
    public int regimeTrophy, regimeReachedMaxLevel;

    public RegimeData() { }
    public RegimeData(string regimeId) => this.regimeId = regimeId;

    public string? NextRegimeId => Settings is { IsHaveNextRegime: true } settings ? settings.NextRegimeId : null;
    public bool IsHaveNextRegime => Settings?.IsHaveNextRegime ?? false;

    RegimeSettings? Settings => GameData.AllRegimes.Find(regime => regime.RegimeId == regimeId);
}
