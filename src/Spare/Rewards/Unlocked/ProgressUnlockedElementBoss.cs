namespace Kerbstorm;

/// <summary>One card for each boss's car that a level opens.</summary>
public sealed class ProgressUnlockedElementBoss : ProgressUnlockedElement
{
    protected override void AddCard(string entry)
    {
        if (GameData.FindCar(entry) is { } preset)
            Add(new UnlockedBoss()).SetUnlockedBoss(preset);
    }
}
