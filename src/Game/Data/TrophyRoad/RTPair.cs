namespace Kerbstorm;

/// <summary>A gift on the trophy road.</summary>
public class RTPair
{
    public string rtPairGiftId = "";
    /// <summary>Trophies at which it is reached.</summary>
    public int gapValue;
    public int coin;
    public int diamond;
    public int instantBoosterAmount;
    public List<SeriazablePair<ChestType, int>> chestTypes = [];
    public List<SeriazablePair<string, int>> carCardAmounts = [];
    public List<SeriazablePair<string, int>> boosterCardAmounts = [];
    public List<SeriazablePair<CarRarity, int>> randomCarCardPairs = [];
    public List<int> randomBoosterCardAmounts = [];
    public bool IsLevelStartPoint;
    public int levelStartTrophy;
    /// <summary>What VIP players get besides.</summary>
    public RTPairVip vipRtPair = new();
}
