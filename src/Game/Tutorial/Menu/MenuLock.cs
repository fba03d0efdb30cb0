namespace Kerbstorm;

/// <summary>The controls that a lesson has switched off. Disposing it gives back exactly those.</summary>
sealed class MenuLock : IDisposable
{
    readonly List<Pressable> locked = [];

    /// <summary>Every control on these, also those that are hidden now.</summary>
    public MenuLock(params Element[] areas)
    {
        foreach (var area in areas)
            Add(area);
    }

    public void Add(Element area)
    {
        foreach (var control in area.AllBelow<Pressable>().Where(control => control.Listening))
        {
            control.Listening = false;
            locked.Add(control);
        }
    }

    public void Dispose()
    {
        locked.ForEach(control => control.Listening = true);
        locked.Clear();
    }
}
