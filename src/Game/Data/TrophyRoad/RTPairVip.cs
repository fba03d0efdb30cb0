namespace Kerbstorm;

public class RTPairVip
{
    public string RtPairVipGiftId = "";
    public int coin;
    public int diamond;
    public int instantBooster;
    public List<SeriazablePair<ChestType, int>> chestTypes = [];
    public List<SeriazablePair<string, int>> carCardAmounts = [];
    public List<SeriazablePair<string, int>> boosterCardAmounts = [];
    public List<SeriazablePair<CarRarity, int>> randomCarCardPairs = [];
    public List<int> randomBoosterCardAmounts = [];
}
