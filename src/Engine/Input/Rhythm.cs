namespace Engine;

/// <summary>Tells a hand that drums from one that looks between its presses. A double click is one press.</summary>
public sealed class Rhythm
{
    /// <summary>Seconds: who stops for so long begins anew.</summary>
    public const float Rest = 1;
    public const float Memory = 4;

    const float DoubleClick = .25f; // at most, between its halves
    const float Calm = .5f; // who leaves so much time before a press has looked

    readonly List<double> hasty = []; // the presses that came sooner
    double last = double.NegativeInfinity;
    bool isOtherHalf; // the last one

    static double Now => Time.RealNow;

    /// <summary>Of a press that came now. A single hasty one is forgiven: the next button may have come up quickly.</summary>
    public bool IsDrumming => Now - last < Calm || Now - last < Rest && hasty.Count > 1;

    public void Note()
    {
        double pause = Now - last;
        isOtherHalf = pause < DoubleClick && !isOtherHalf;
        if (pause >= Rest)
            hasty.Clear();
        else if (pause < Calm && !isOtherHalf)
            hasty.Add(Now);
        hasty.RemoveAll(at => Now - at >= Memory);
        last = Now;
    }

    public void Forget()
    {
        hasty.Clear();
        last = double.NegativeInfinity;
    }
}
