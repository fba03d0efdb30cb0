namespace Kerbstorm;

/// <summary>One racer of a developer's test race.</summary>
public class RaceTestPairData
{
    public string selectedCarId = "";
    public bool abilityUsed;
}
