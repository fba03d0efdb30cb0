namespace Kerbstorm;

/// <summary>Some of the car's boosters last longer.</summary>
public class MoreTimePerk(PerkTemplate data) : Perk
{
    public List<string> idOfBoosters = data.Texts(nameof(idOfBoosters));
    public float moreTimePercentage = data.Number(nameof(moreTimePercentage));

    public override float GetMoreTimePercentage(Booster booster) => idOfBoosters.Contains(booster.boosterId) ? moreTimePercentage : 0;
    public override void HandleUsed() => Used?.Invoke(Lasting);
}
