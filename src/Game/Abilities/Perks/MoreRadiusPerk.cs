namespace Kerbstorm;

/// <summary>Some of the car's boosters reach farther.</summary>
public class MoreRadiusPerk(PerkTemplate data) : Perk
{
    public List<string> idOfBoosters = data.Texts(nameof(idOfBoosters));
    public float moreRadiusePercentage = data.Number(nameof(moreRadiusePercentage));

    public override float GetMoreRadiusPercentage(Booster booster) => idOfBoosters.Contains(booster.boosterId) ? moreRadiusePercentage : 0;
    public override void HandleUsed() => Used?.Invoke(Lasting);
}
