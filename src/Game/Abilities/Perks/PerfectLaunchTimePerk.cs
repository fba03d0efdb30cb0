namespace Kerbstorm;

/// <summary>The turbo of a perfect launch lasts longer.</summary>
public class PerfectLaunchTimePerk(PerkTemplate data) : Perk
{
    public float moreTimePercentage = data.Number(nameof(moreTimePercentage));

    public override float GetPerfectLaunchTimePercentage() => moreTimePercentage;
    public override void HandleUsed() => Used?.Invoke(Lasting);
}
