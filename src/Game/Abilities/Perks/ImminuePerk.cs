namespace Kerbstorm;

/// <summary>Some boosters do nothing to the car.</summary>
public class ImminuePerk(PerkTemplate data) : Perk
{
    public List<string> idOfBoosters = data.Texts(nameof(idOfBoosters));

    public override bool CheckImminue(Booster booster)
    {
        if (!idOfBoosters.Contains(booster.boosterId))
            return false;
        HandleUsed();
        return true;
    }

    public override void HandleUsed() => Used?.Invoke(Lasting);
}
