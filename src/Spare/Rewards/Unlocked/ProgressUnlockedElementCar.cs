namespace Kerbstorm;

/// <summary>One card for each car that a level opens.</summary>
public sealed class ProgressUnlockedElementCar : ProgressUnlockedElement
{
    protected override void AddCard(string entry)
    {
        if (GameData.FindCar(entry) is { } preset)
            Add(new UnlockedCar()).SetUnlockedCar(preset);
    }
}
