namespace Kerbstorm;

public sealed class Group
{
    public string Id = "", Type = "", TypeString = "";
}
