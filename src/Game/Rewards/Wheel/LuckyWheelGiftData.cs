namespace Kerbstorm;

/// <summary>One segment of the lucky wheel.</summary>
public class LuckyWheelGiftData
{
    public int coin;
    public int diamond;
    public int instantBoosterAmount;
    public int perfectLaunchBoosterAmount;
    public List<SeriazablePair<ChestType, int>> chestTypes = [];
    public List<SeriazablePair<string, int>> carCardAmounts = [];
    public List<SeriazablePair<string, int>> boosterCardAmounts = [];
    public List<SeriazablePair<string, int>> randomCarCardPairs = [];
    public List<SeriazablePair<string, int>> randomBoosterCardAmounts = [];
}
