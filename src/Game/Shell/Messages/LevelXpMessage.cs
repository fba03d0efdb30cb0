namespace Kerbstorm;

/// <summary>Trophies of a regime that are still to be added.</summary>
public class LevelXpMessage : MessageEvent
{
    static LevelXpMessage() => Statics.EmptiedBy(() => adFirst = false);

    /// <summary>The road it leads to is shown before all other messages.</summary>
    public static bool adFirst;

    public SeriazablePair<string, int> trophyPair = new("", 0);

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        overlay.Active = false;
        if (trophyPair.value == 0)
            return;
        int trophies = RegimeProfile.GetRegimeTrophy(trophyPair.key) + trophyPair.value;
        RegimeProfile.SetRegimeTrophy(trophyPair.key, trophies, adFirst);
        adFirst = false;
    }
}
