namespace Kerbstorm;

public class VersionAsset : Asset
{
    public VersionData currentVersionData = new();

    /// <summary>Told by the online service.</summary>
    public static List<VersionData> playfabVersions { get; set; } = [];
    public static List<VersionData> testVersions { get; set; } = [];

    static VersionAsset() => Statics.EmptiedBy(() =>
    {
        playfabVersions = [];
        testVersions = [];
    });
}
