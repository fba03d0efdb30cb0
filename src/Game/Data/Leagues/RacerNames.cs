namespace Kerbstorm;

/// <summary>Who races against the player while the online service knows too few others.</summary>
public class RacerNames : Asset
{
    public List<string> BotNames = [];
    public List<LeaderboardRacerInfo> DefaultRacers = [];
}
