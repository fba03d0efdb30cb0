namespace Kerbstorm;

public class GainData(int gainedCoin, float gainedLevelPercentage)
{
    public int gainedCoin = gainedCoin;
    public float gainedLevelPercentage = gainedLevelPercentage;
}
