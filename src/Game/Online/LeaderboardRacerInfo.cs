namespace Kerbstorm;

/// <summary>A racer as lists show him.</summary>
public class LeaderboardRacerInfo
{
    public string racerName = "Player";
    public int trophy = 100;
    public string flag = "us";

    public LeaderboardRacerInfo() { }

    public LeaderboardRacerInfo(string name, string flag, int trophy)
    {
        racerName = name;
        this.flag = flag;
        this.trophy = trophy;
    }
}
