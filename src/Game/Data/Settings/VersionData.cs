namespace Kerbstorm;

public class VersionData
{
    public string versionNumber = "";
    public string buildNumber = "";
    public bool isLive;
}
