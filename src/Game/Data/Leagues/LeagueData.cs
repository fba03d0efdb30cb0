namespace Kerbstorm;

public class LeagueData
{
    /// <summary>Boss leagues are remembered by it, the others by their name.</summary>
    public string leagueId = "";
    public string LeagueName = "";
    public SKColor body;
    public SKColor frame;
    public Picture? LeagueSprite;
    public int LeagueLevel;
    public List<CarType> leagueCarTypes = [];
    public int leagueFee;
    [ByPath] public List<TrackPreset> leagueTracks = [];
    public GainAmount GainAmount = new();
    /// <summary>Coins by place. The fourth is also the base of the combo bonus.</summary>
    public int[] gainAmounts = [];
    public OpponentBoosterProfile opponentBoosterProfile = new();
    public int needRaceToPass;
    public bool isBoss;
    [ByPath] public BossAsset? boss;
    public string obleraLeagueInfoNotificationId = "";

    /// <summary>Shares its tracks and tables with this one.</summary>
    public LeagueData Copy() => (LeagueData)MemberwiseClone();

    /// <summary>Coins by place, from 1.</summary>
    public Dictionary<int, int> GetGainAmount() =>
        gainAmounts.Select((coins, index) => (Place: index + 1, coins)).ToDictionary(prize => prize.Place, prize => prize.coins);
}
