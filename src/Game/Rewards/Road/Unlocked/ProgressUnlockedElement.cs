namespace Kerbstorm;

/// <summary>The cards of one kind of thing that a level opens.</summary>
/// <param name="cardOf">None for what the catalogue does not know.</param>
public sealed class ProgressUnlockedElement(Func<string, UnlockedCard?> cardOf) : Column
{
    /// <summary>Adds a card for each. With nothing to add the group is hidden.</summary>
    public void Set(List<string> entries)
    {
        Gap = Space.Gap;
        Active = entries.Count > 0;
        foreach (var card in entries.Select(cardOf).OfType<UnlockedCard>())
            Add(card);
    }
}
