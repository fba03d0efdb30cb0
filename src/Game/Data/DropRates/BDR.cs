namespace Kerbstorm;

public class BDR
{
    [ByPath] public BoosterPreset? AbilityPreset;
    public int dropRate;
}
