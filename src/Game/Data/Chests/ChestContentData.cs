namespace Kerbstorm;

/// <summary>One kind of chest at one level.</summary>
public class ChestContentData
{
    public int level;
    public ChestType chestContentType;
    /// <summary>The upper one is never reached.</summary>
    public int[] coinMinAndMaxValues = [];
    public int difrentCardQuantity;
    public List<CarCardPair> carCardPairs = [];
    public int boosterAmount;

    /// <summary>Percent.</summary>
    public int BoosterDropRateChance => chestContentType switch
    {
        ChestType.Bronze => 25,
        ChestType.Silver => 50,
        ChestType.Gold => 75,
        ChestType.Platinum => 100,
        _ => 50,
    };
}
