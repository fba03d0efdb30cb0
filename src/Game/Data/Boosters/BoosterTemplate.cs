namespace Kerbstorm;

/// <summary>A booster's values at level 1, and the class that acts in the race.</summary>
public class BoosterTemplate
{
    public string Kind = "";
    public float coolDownTime;
    public float durationAtPlayer;
    public float durationAtOpponent;
    public float abilityEffectDistance;
    public float abilityEffectPower;
    public bool lockInRage;
}
