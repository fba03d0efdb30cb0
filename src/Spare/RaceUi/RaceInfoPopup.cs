namespace Kerbstorm;

/// <summary>Lines for the facts of a race and what its first three places pay; whoever opens it fills them.</summary>
public class RaceInfoPopup : Column
{
    public PlayScreen? playScreen;
    public readonly Label trackNameText = new(), lapCountText = new(), racerCountText = new(), frrewardText = new(), screwardText = new(), trrewardText = new();

    public RaceInfoPopup() => Children = [trackNameText, lapCountText, racerCountText, frrewardText, screwardText, trrewardText];
}
