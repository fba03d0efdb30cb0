namespace Kerbstorm;

/// <summary>The ways in which a time that is left is written. None of them shows a negative time.</summary>
public static class TimeLeft
{
    /// <summary>"3H:7M:20S".</summary>
    public static string Exact(TimeSpan left)
    {
        left = NotNegative(left);
        return Write("Time_HoursMinutesSeconds", (int)left.TotalHours, left.Minutes, left.Seconds);
    }

    /// <summary>"3H:7M", within the last hour "7M:20S", within the last minute "20S".</summary>
    public static string Short(TimeSpan left)
    {
        left = NotNegative(left);
        if (left.TotalHours >= 1)
            return Write("Time_HoursMinutes", (int)left.TotalHours, left.Minutes);
        if (left.TotalMinutes >= 1)
            return Write("Time_MinutesSeconds", left.Minutes, left.Seconds);
        return Write("Time_Seconds", left.Seconds);
    }

    static TimeSpan NotNegative(TimeSpan left) => left > TimeSpan.Zero ? left : TimeSpan.Zero;

    static string Write(string key, params ReadOnlySpan<object?> parts) => Texts.Fill(MenuWords.Word(key), parts);
}
