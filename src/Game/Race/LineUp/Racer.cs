namespace Kerbstorm;

/// <summary>One participant of a race with car and boosters, and what came of it.</summary>
public class Racer
{
    public string racerId = "";
    /// <summary>Place on the grid, 1 in front; 0 until it is given.</summary>
    public int pollPosition;
    public int raceEndLootCoin;
    public string? raceEndLootCar;
    public int raceEndLootXp;
    public int resultPoll;
    public RacerCar racerCar = null!;
    public List<PlayerBoosterData> AbilityDatas = [];
    public int starCount;
    public string opponentProfile = "UnknownType";
    public List<RaceResultOfRacer> raceResults = [];
    public bool isBossRacer;
    public BossAsset? bossAsset;
    public LeaderboardRacerInfo leaderboardRacerInfo = null!;
    public int racerCurrentComboScore;
    public int coinCross = 1;

    /// <summary>Takes the face, name, flag and trophies of a boss or of the guide.</summary>
    public void PlayAs(BossAsset boss)
    {
        bossAsset = boss;
        leaderboardRacerInfo = new(boss.bossName, boss.bossFlag, boss.bossTrophy);
    }

    public int GetCurrentComboScore() => racerCurrentComboScore;
    public void SetCurrentComboScore(int score) => racerCurrentComboScore = score;
}
