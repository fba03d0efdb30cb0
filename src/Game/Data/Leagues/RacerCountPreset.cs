namespace Kerbstorm;

/// <summary>How many opponents a race has.</summary>
public class RacerCountPreset : Asset
{
    const int UsualCount = 6;

    public List<RC> racerCountList = [];

    public int GetRacerCount(int playerLevel)
    {
        var row = racerCountList.Find(row => row.level == playerLevel) ?? racerCountList[^1];
        return row.maxRacer > 0 || row.minRacer >= 1 ? Dice.Roll(row.minRacer, row.maxRacer) : UsualCount;
    }
}
