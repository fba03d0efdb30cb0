namespace Kerbstorm;

public sealed class LeagueSelectUi : Element
{
    public void SetLegue(LeagueData league, bool write, int targetLevel) { }
    public void SetLockedState(bool isLocked, string levelText) { }
}
