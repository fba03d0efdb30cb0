namespace Kerbstorm;

/// <summary>The cards of one kind of thing that a level opens.</summary>
public abstract class ProgressUnlockedElement : Column
{
    protected ProgressUnlockedElement() => Gap = Space.Gap;

    /// <summary>Adds a card for each that the catalogue knows. With nothing to add the group is hidden.</summary>
    public void Set(List<string> entries)
    {
        Active = entries.Count > 0;
        entries.ForEach(AddCard);
    }

    protected abstract void AddCard(string entry);
}
