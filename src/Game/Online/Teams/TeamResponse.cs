namespace Kerbstorm;

/// <summary>What came of founding a team. One of the four is true.</summary>
public sealed class TeamResponse
{
    public Group? group;
    public string message = "";
    public bool success, sameName, wrong, already;
}
