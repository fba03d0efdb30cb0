namespace Kerbstorm;

public class LevelUpPercentages : Asset
{
    public List<LP> percetageValues = [];

    public int GetPercentageValueOfLevel(int level) => (percetageValues.Find(row => row.level == level) ?? percetageValues[^1])?.percentage ?? 1000;
}
