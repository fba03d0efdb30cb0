namespace Kerbstorm;

/// <summary>A pack of cards. Exactly one of the counts is above 0.</summary>
public class LocalCarDatas(
    string packId, string packName, int randomBoosterCount, int randomCarCount, int selectedCarCardCount, int diamondPrice)
{
    public string packId = packId;
    public string packName = packName;
    public int diamondPrice = diamondPrice;
    public int randomBoosterCount = randomBoosterCount;
    public int randomCarCardCount = randomCarCount;
    public int selectedCarCardCount = selectedCarCardCount;
}
