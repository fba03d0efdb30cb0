namespace Kerbstorm;

/// <summary>The passive trait of a car model.</summary>
public abstract class Perk : Component
{
    /// <summary>The cooldown told by a perk that has none.</summary>
    public const float Lasting = -1;

    public CarAbilityController carAbilityController = null!;
    /// <summary>It acted; with its cooldown in seconds, or -1 when it always acts.</summary>
    public Action<float>? Used;
    public PerkAsset PerkAsset { get; private set; } = null!;
    public Particles? exposeParticle;
    /// <summary>Boosters of its own.</summary>
    public List<Booster> triggeredBoosters = [];

    public void SetPerkAsset(PerkAsset asset) => PerkAsset = asset;

    /// <summary>Once, when the car has its boosters and observers.</summary>
    public virtual void InitPerk(CarAbilityController carAbilityController) => this.carAbilityController = carAbilityController;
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

    /// <summary>A booster of the perk's own, for free uses.</summary>
    protected Booster MakeBooster(string id)
    {
        var booster = Booster.Make(id, carAbilityController, under: Object);
        booster.IsPerk = true;
        return booster;
    }

    public static Perk Make(PerkTemplate data) => data.Kind switch
    {
        nameof(ImminuePerk) => new ImminuePerk(data),
        nameof(LessEffectPerk) => new LessEffectPerk(data),
        nameof(MoreRadiusPerk) => new MoreRadiusPerk(data),
        nameof(MoreTimePerk) => new MoreTimePerk(data),
        nameof(PerfectLaunchTimePerk) => new PerfectLaunchTimePerk(data),
        nameof(ReduceCoolDownPerk) => new ReduceCoolDownPerk(data),
        nameof(AfterExposedTriggerBoosterPerk) => new AfterExposedTriggerBoosterPerk(data),
        nameof(AfterUsedTriggerBoosterPerk) => new AfterUsedTriggerBoosterPerk(data),
        nameof(AutomaticTriggerPerk) => new AutomaticTriggerPerk(data),
        nameof(LessEffectAndTriggerPerk) => new LessEffectAndTriggerPerk(data),
        nameof(DownSpeedOfOpponentsAtLastPositionPerk) => new DownSpeedOfOpponentsAtLastPositionPerk(data),
        nameof(DownSpeedOfOpponentsWheGetClose) => new DownSpeedOfOpponentsWheGetClose(data),
        _ => throw new ArgumentException($"Perk.Make makes no {data.Kind}."),
    };
}
