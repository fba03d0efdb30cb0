namespace Kerbstorm;

/// <summary>One card for each booster that a level opens.</summary>
public sealed class ProgressUnlockedElementBooster : ProgressUnlockedElement
{
    protected override void AddCard(string entry)
    {
        if (GameData.FindBooster(entry) is { } preset)
            Add(new UnlockedBooster()).SetUnlockedBooster(preset);
    }
}
