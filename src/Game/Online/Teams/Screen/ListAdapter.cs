namespace Kerbstorm;

/// <summary>The items of a list. Every change fills the rows anew where they stand.</summary>
public abstract class ListAdapter<TItem> : Element
{
    public IReadOnlyList<TItem> Data { get; private set; } = [];

    public void SetItems(IEnumerable<TItem> items)
    {
        Data = [.. items];
        FillRows();
    }

    public void AddItemsAt(int index, IEnumerable<TItem> items) => SetItems([.. Data.Take(index), .. items, .. Data.Skip(index)]);
    public void RemoveItemsFrom(int index, int count) => SetItems([.. Data.Take(index), .. Data.Skip(index + count)]);

    protected abstract void FillRows();
}
