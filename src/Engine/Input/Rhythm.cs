namespace Engine;

/// <summary>Tells a hand that drums from one that looks between its presses.</summary>
public sealed class Rhythm
{
    const float Calm = .5f; // seconds: who leaves so much time before a press has looked
    const float Rest = 1; // who stops for so long begins anew
    const float Memory = 4;

    readonly List<double> hasty = []; // the presses that came sooner
    double last = double.NegativeInfinity;

    static double Now => Time.RealNow;

    /// <summary>Of a press that came now. A single hasty one is forgiven: the next button may have come up quickly.</summary>
    public bool IsDrumming => Now - last < Calm || Now - last < Rest && hasty.Count(at => Now - at < Memory) > 1;

    public void Note()
    {
        if (Now - last >= Rest)
            hasty.Clear();
        else if (Now - last < Calm)
            hasty.Add(Now);
        last = Now;
    }

    public void Forget()
    {
        hasty.Clear();
        last = double.NegativeInfinity;
    }
}
