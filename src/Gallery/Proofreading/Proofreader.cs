namespace Kerbstorm;

/// <summary>Opens a page without a window, lets it settle and names what is wrong with it.</summary>
public static class Proofreader
{
    const float SecondLook = .7f; // later: a flaw of place counts only when it is still there

    /// <summary>Once what pops in has come to rest, and once the longest shows have.</summary>
    static readonly float[] waits = [1.5f, 5.5f];

    /// <summary>Those that the game gives on its usual ways.</summary>
    static readonly string[] usualWarnings = ["Singleton hasnt been finded", "No free SoundSources"];

    public static bool IsUsual(string warning) => usualWarnings.Contains(warning);

    /// <param name="open">Shows the page in the world that is running.</param>
    public static List<Finding> Read(Action open)
    {
        var findings = new List<Finding>();
        var error = Log.Error;
        var warning = Log.Warning;
        Log.Error = thrown => findings.Add(new(Flaw.Error, thrown.TargetSite?.DeclaringType?.Name ?? "", thrown.Message));
        Log.Warning = text => findings.AddRange(IsUsual(text) ? [] : [new(Flaw.Warning, "", text)]);
        Texts.Missed = (table, key) => findings.Add(new(Flaw.MissingText, "", $"{table}: {key}"));
        try
        {
            open();
            foreach (float wait in waits)
                findings.AddRange(LookTwice(wait));
        }
        catch (Exception thrown)
        {
            Log.Error(thrown);
        }
        Log.Error = error;
        Log.Warning = warning;
        Texts.Missed = null;
        return [.. findings.Distinct()];
    }

    static List<Finding> LookTwice(float wait)
    {
        Host.Advance(wait);
        var first = new ProofReading(Proof.Take()).Findings();
        Host.Advance(SecondLook);
        var second = new ProofReading(Proof.Take()).Findings();
        return [.. first.Union(second).Where(finding => !finding.DependsOnPlace || IsIn(first, finding) && IsIn(second, finding))];

        // Its words may have changed meanwhile, as those of a countdown do.
        static bool IsIn(List<Finding> look, Finding finding) =>
            look.Exists(other => other.Flaw == finding.Flaw && other.Element == finding.Element);
    }
}
