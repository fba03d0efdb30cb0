namespace Kerbstorm;

public class BossAsset : Asset
{
    [ByPath] public CarPreset? bossCar;
    /// <summary>In the boss's own hands. The player wins it at level 1.</summary>
    public int bossCarLevel = 1;
    public string bossName = "";
    /// <summary>Turkish readers want the dot on the İ of a Turkish name, and none on that of a foreign one.</summary>
    public string NameInCapitals => bossFlag == "tr" ? Texts.InCapitals(bossName) : bossName.ToUpperInvariant();
    public int bossTrophy;
    public string defaeatBeforeText = "";
    public string defianceBoss = "";
    public string bossDefeatedQuate = "";
    public Picture? bossSprite;
    public Picture? headSprite;
    public string bossFlag = "";
    public int bossRaceDiamondAmount;
    public BossInfoData bossInfoData = new();
    public SpechAsset bossWinSpech = new();
    public SpechAsset bossLoseSpech = new();
    public BossPusNotificationMessage message = new();
    public bool useQueue;
}
