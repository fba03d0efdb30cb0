namespace Kerbstorm;

public sealed record TM(TeamMate[] TeamMates);
