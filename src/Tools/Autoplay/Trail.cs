namespace Tools;

/// <summary>The last things that happened, for telling how the player got somewhere.</summary>
sealed class Trail(int length)
{
    readonly Queue<string> lines = [];

    public static string Stamp => TimeSpan.FromSeconds(Time.RealNow).ToString(@"h\:mm\:ss\.f");

    public void Note(string what)
    {
        lines.Enqueue($"{Stamp} {Scenes.Current.Name}: {what}");
        if (lines.Count > length)
            lines.Dequeue();
    }

    public override string ToString() => string.Join('\n', lines);
}
