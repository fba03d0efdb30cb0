namespace Kerbstorm;

public class CarDropRates
{
    public int level;
    public List<CDR> carDropRates = [];
}
