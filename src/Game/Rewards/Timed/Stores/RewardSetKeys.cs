namespace Kerbstorm;

/// <summary>How a set of timed rewards is kept: one moment, and under each slot's number whether it is taken.</summary>
/// <param name="Wait">How long the moment can be waited for.</param>
/// <param name="Start">Of the key with a slot's own moment, in sets that have such.</param>
/// <param name="Packed">Under which the saved copy holds the whole set.</param>
sealed record RewardSetKeys(string Time, TimeSpan Wait, string Given, string? Start, string Packed)
{
    static readonly TimeSpan longestWaitForSlot = TimeSpan.FromDays(1);

    /// <param name="otherwise">For a set that has never been stored.</param>
    public string ReadTime(string otherwise) => Clock.EndOf(Wait, Preferences.Text(Time, otherwise));

    /// <summary>Lays what is stored over fresh slots.</summary>
    /// <returns>False when the set has never been stored.</returns>
    public bool TryReadInto(List<DailyRewardData> slots)
    {
        foreach (var (index, slot) in slots.Index())
        {
            slot.gived = Preferences.Flag(index + Given);
            if (Start != null)
                slot.startTime = Clock.EndOf(longestWaitForSlot, Preferences.Text(index + Start, slot.startTime));
        }
        return Preferences.Has(Time);
    }

    public void Write(string time, List<DailyRewardData> slots)
    {
        foreach (var (key, value) in Items(time, slots))
            Preferences.SetAny(key, value);
    }

    public void Delete(List<DailyRewardData> slots)
    {
        foreach (var (key, _) in Items("", slots))
            Preferences.Delete(key);
    }

    public string Pack(string time, List<DailyRewardData> slots) =>
        CloudZip.MergeItems(Items(time, slots)) + (slots.Count == 0 ? "?" : "");

    public void Send(string text) => SaveSystem.SetString(Packed, text, appendSing: false);

    IEnumerable<(string Key, object Value)> Items(string time, List<DailyRewardData> slots)
    {
        yield return (Time, time);
        foreach (var (index, slot) in slots.Index())
        {
            yield return (index + Given, slot.gived ? 1 : 0);
            if (Start != null)
                yield return (index + Start, slot.startTime);
        }
    }
}
