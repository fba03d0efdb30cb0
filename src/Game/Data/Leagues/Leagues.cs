namespace Kerbstorm;

public partial class Leagues : Asset
{
    public List<LeagueData> LeagueDatas = [];

    public List<LeagueData> BossLeagues => LeagueDatas.FindAll(league => league.isBoss);
    public List<LeagueData> NormalLeagues => LeagueDatas.FindAll(league => !league.isBoss);
}
