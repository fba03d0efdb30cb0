namespace Kerbstorm;

/// <summary>What is kept of a race for its result screen.</summary>
public class SummaryRaceInfo
{
    public string playerCarId = "";
    public List<string> opponentCarId = [];
    public int lapCount;
    public string trackName = "";
    public int racerCount;
    public bool lootOpened;
    public string playerFlagName = "";
    public string playerName = "";
    public float raceCarTorque;
    public float racerPollPosition;
    public int playerPollPosition;
    public int racerWinningChance;
    public List<float> opponentsCarConfig = [];
    public List<string> opponentRacerName = [];
    public List<int> opponentPoolPosition = [];
    public List<string> opponentFlagName = [];
    public int lootCoin;
}
