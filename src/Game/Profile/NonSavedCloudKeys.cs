namespace Kerbstorm;

/// <summary>
/// The keys that the saved copy has not taken yet, oldest first. They lie in the store of this device, so that they are
/// still sent after a restart.
/// </summary>
public static class NonSavedCloudKeys
{
    const string CountKey = "non_save_data_count", EntryEnding = "non_saved_data";
    const char Divider = '~';

    public static int NonSavedDataCount
    {
        get => Preferences.Int(CountKey);
        set => Preferences.Set(CountKey, value);
    }

    /// <summary>A key waits only once, however often it is written.</summary>
    /// <param name="persistentDataType">None for a key that is to be removed.</param>
    public static void AddNonSavedData(string nonSavedKey, PersistentDataType persistentDataType)
    {
        string ending = Divider + nonSavedKey;
        if (!Entries().Any(entry => entry.EndsWith(ending, StringComparison.Ordinal)))
            Append(nonSavedKey, persistentDataType);
    }

    public static OrderedDictionary<string, PersistentDataType> GetAllNonSavedKeys()
    {
        var keys = new OrderedDictionary<string, PersistentDataType>();
        foreach (string entry in Entries())
            if (entry.Split(Divider, 2) is [var type, var key])
                keys.TryAdd(key, PersitentDataTypeName.GetEnumTypeOfPersistentData(type));
        return keys;
    }

    public static void RemoveAllNonSavedKeys()
    {
        for (int index = 0; Preferences.Has(index + EntryEnding); index++)
            Preferences.Delete(index + EntryEnding);
        NonSavedDataCount = 0;
    }

    public static void RemoveKeyFromNonSaveKeys(params IEnumerable<string> removeKeys)
    {
        var rest = GetAllNonSavedKeys();
        int before = rest.Count;
        foreach (string key in removeKeys)
            rest.Remove(key);
        if (rest.Count == before)
            return;
        RemoveAllNonSavedKeys();
        foreach (var (key, type) in rest)
            Append(key, type);
    }

    static IEnumerable<string> Entries() => Enumerable.Range(0, Math.Max(0, NonSavedDataCount))
        .Select(index => Preferences.Text(index + EntryEnding))
        .TakeWhile(entry => entry != "");

    static void Append(string key, PersistentDataType type)
    {
        string entry = PersitentDataTypeName.GetPersistanDataTypeName(type) + Divider + key;
        Preferences.Set(NonSavedDataCount + EntryEnding, entry);
        NonSavedDataCount++;
    }
}
