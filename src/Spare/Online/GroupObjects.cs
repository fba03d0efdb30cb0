namespace Kerbstorm;

public sealed record GroupObjects(string IdOfTeam, string TeamName, string TeamFlag, int ScoreOfTeam, PlayerObjectOfGroup[] playerObjectOfGroups);
