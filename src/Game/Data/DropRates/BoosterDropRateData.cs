namespace Kerbstorm;

public class BoosterDropRateData
{
    public int level;
    public List<BDR> abilities = [];
}
