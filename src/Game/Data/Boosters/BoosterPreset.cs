namespace Kerbstorm;

public class BoosterPreset : Asset
{
    public string AbilityName = "";
    public string AbilityId = "";
    public BoosterTemplate Ability = new();
    public Picture? abilitySprite;
    public string aboutAbility = "";
    public BoosterType boosterType;
    /// <summary>Level from which its cards can be collected.</summary>
    public int collectableLevel;

    /// <summary>Its name as players read it. One key of the table ends differently.</summary>
    public string Title => Texts.Find("Abilities", AbilityName + (AbilityName == "Shockwave" ? "_Titles" : "_Title"));

    public float DefaultDurationAtPlayer => Ability.durationAtPlayer;
    public float DefaultCoolDownTime => Ability.coolDownTime;
    public float DefaultAbilityEffectDistance => Ability.abilityEffectDistance;
    public float DefaultAbilityEffectPower => Ability.abilityEffectPower;
    public float DefaultDurationAtOpponent => Ability.durationAtOpponent;

    /// <summary>What the player has of a booster never met before.</summary>
    public PlayerBoosterData GetabilityDefaultValue()
    {
        var booster = new PlayerBoosterData(AbilityId)
        {
            abilityRenewTime = Ability.coolDownTime,
            collectableLevel = collectableLevel,
        };
        return booster.AtLevel(1);
    }

    public PlayerBoosterData GetAbilitySaveData() => PlayerProfile.GetPlayerAbilityData(AbilityId);
}
