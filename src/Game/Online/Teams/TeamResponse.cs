namespace Kerbstorm;

/// <summary>What came of founding a team. One of the four is true, unless the answer could not be read.</summary>
public sealed class TeamResponse
{
    public Group? group;
    public string message = "";
    public bool success, sameName, wrong, already;
}
