namespace Kerbstorm;

/// <summary>The passive trait of a car model.</summary>
public abstract class Perk : Component
{
    public CarAbilityController carAbilityController = null!;
    /// <summary>It acted; with its cooldown in seconds, or -1 when it always acts.</summary>
    public Action<float>? Used;
    public PerkAsset PerkAsset { get; private set; } = null!;
    public Particles? exposeParticle;
    /// <summary>Boosters of its own.</summary>
    public List<Booster> triggeredBoosters = [];

    public void SetPerkAsset(PerkAsset asset) => PerkAsset = asset;

    public virtual void InitPerk(CarAbilityController carAbilityController) { }
    public virtual bool CheckImminue(Booster booster) => false;
    public virtual float GetLessEffectPercentage(Booster booster) => 0;
    public virtual float GetMoreTimePercentage(Booster booster) => 0;
    public virtual float GetMoreRadiusPercentage(Booster booster) => 0;
    public virtual float GetPerfectLaunchTimePercentage() => 0;
    public virtual void OnCarTouched() { }
    public virtual void HandleOnLastPosition() { }
    /// <summary>An opponent's booster has hit the car.</summary>
    public virtual void AfterExposedTriggerBooster(Booster booster) { }
    /// <summary>The car has used a booster.</summary>
    public virtual void AfterUsedTriggerBooster(Booster booster) { }
    public abstract void HandleUsed();
}
