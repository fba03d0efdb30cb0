namespace Kerbstorm;

public class VersionData
{
    public string versionNumber = "";
    public string buildNumber = "";
    public bool isLive;

    /// <summary>Number by number, the build last. What cannot be read is never newer.</summary>
    public bool IsNewerThan(VersionData other)
    {
        if (Numbers(versionNumber) is not { } mine || Numbers(other.versionNumber) is not { } theirs)
            return false;
        for (int i = 0; i < Math.Max(mine.Length, theirs.Length); i++)
            if (mine.ElementAtOrDefault(i) != theirs.ElementAtOrDefault(i))
                return mine.ElementAtOrDefault(i) > theirs.ElementAtOrDefault(i);
        return int.TryParse(buildNumber, out int build) && int.TryParse(other.buildNumber, out int otherBuild) && build > otherBuild;
    }

    static int[]? Numbers(string version)
    {
        string[] parts = version.Split('.');
        return Array.TrueForAll(parts, part => int.TryParse(part, out _)) ? Array.ConvertAll(parts, int.Parse) : null;
    }
}
