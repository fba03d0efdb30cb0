namespace Engine;

/// <summary>
/// Short messages that the system shows outside the game. A desktop has no service that keeps them for later, so they
/// appear only while the game runs, and only when the player is looking at something else.
/// </summary>
public static class Notifications
{
    public sealed record Planned(string Channel, string Title, string Text, DateTime At);

    static readonly List<Planned> planned = [];

    static Notifications() => Statics.EmptiedBy(planned.Clear);

    /// <summary>How the system shows one: title and text. The window fills it in.</summary>
    public static Action<string, string> Show { get; set; } = (_, _) => { };

    /// <summary>In the order in which they were planned.</summary>
    public static IReadOnlyList<Planned> Waiting => planned;

    public static void Plan(string channel, string title, string text, DateTime at) => planned.Add(new(channel, title, text, at));
    public static void Cancel(string channel) => planned.RemoveAll(message => message.Channel == channel);
    public static void CancelAll() => planned.Clear();

    internal static void ShowDue()
    {
        for (int i = planned.Count - 1; i >= 0; i--)
        {
            if (planned[i].At > Clock.Now)
                continue;
            var (_, title, text, _) = planned[i];
            planned.RemoveAt(i);
            if (!Host.HasFocus)
                Show(title, text);
        }
    }
}
