namespace Kerbstorm;

/// <summary>
/// Tells whether this device knows all that the saved copy holds. Whatever is sent carries a mark: a name that each run gives
/// itself, and a number that grows. The store keeps the mark in the same frame as the change that is sent. So a copy with a
/// higher number has something that was lost here, and one with an unknown name was written elsewhere.
/// </summary>
public static class SentMark
{
    /// <summary>Here and in the copy.</summary>
    public const string Key = "SentMark";
    const string EarlierKey = "EarlierSentMarks";
    const int RunsKept = 20;

    static string[] Earlier => Preferences.Text(EarlierKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static void BeginRun()
    {
        Preferences.Set(EarlierKey, string.Join(' ', Earlier.Append(Preferences.Text(Key)).TakeLast(RunsKept)));
        Preferences.Set(Key, Write(Guid.NewGuid().ToString("N")[..8], 0));
    }

    /// <summary>For what is sent now.</summary>
    public static string Next()
    {
        if (!Preferences.Has(Key))
            BeginRun();
        var (run, number) = Read(Preferences.Text(Key));
        string mark = Write(run, number + 1);
        Preferences.Set(Key, mark);
        return mark;
    }

    public static bool IsKnown(string mark)
    {
        var (run, number) = Read(mark);
        return Earlier.Append(Preferences.Text(Key)).Select(Read).Any(own => own.Run == run && own.Number >= number);
    }

    static string Write(string run, int number) => $"{run}-{number}";

    static (string Run, int Number) Read(string mark) =>
        mark.Split('-') is [var run, var number] && int.TryParse(number, out int sent) ? (run, sent) : ("", 0);
}
