namespace Kerbstorm;

/// <summary>A set of keys, kept as one text in the store. Nothing of it is in memory, so it can never differ from the store.</summary>
sealed class StoredKeys(string name)
{
    const string Mark = "~";

    public string[] All => Preferences.Text(name).Split(Mark, StringSplitOptions.RemoveEmptyEntries);
    public bool Has(string key) => Preferences.Text(name).Contains(Mark + key + Mark, StringComparison.Ordinal);

    public void Add(string key)
    {
        if (!Has(key))
            Preferences.Set(name, Preferences.Text(name, Mark) + key + Mark);
    }

    public void Remove(string key)
    {
        if (Has(key))
            Preferences.Set(name, Preferences.Text(name).Replace(Mark + key + Mark, Mark));
    }
}
