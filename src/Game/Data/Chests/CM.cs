namespace Kerbstorm;

/// <summary>What the first three places give, as a multiple of the stake, by the place at the start.</summary>
public class CM
{
    public int polePosition;
    public float[] gainRateOfPoles = [];
}
