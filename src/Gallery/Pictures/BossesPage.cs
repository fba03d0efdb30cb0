namespace Kerbstorm;

/// <summary>The bosses side by side, as heads, and each one large in both moods.</summary>
public sealed class BossesPage : Page
{
    static readonly BossMood[] moods = Enum.GetValues<BossMood>();

    BossesPage(params Element[] content) : base("")
    {
        foreach (var element in content)
            Add(element);
    }

    [Pages]
    static void Define()
    {
        foreach (var mood in moods)
            AddPage($"{mood}", () => [Sheet(6, 3, 248, All(mood, BossCrop.Figure))]);
        AddPage("Heads", () =>
        [
            Sheet(30, 5, 132, moods.SelectMany(mood => All(mood, BossCrop.Head).Append(null))),
            Sheet(940, 7, 64, moods.SelectMany(mood => All(mood, BossCrop.Head))),
        ]);
        foreach (string name in BossPictures.Names)
            AddPage($"Large/{name}", () => [Sheet(6, 1, 632, moods.Select(mood => BossPictures.Of(name, mood)))]);
    }

    static void AddPage(string name, Func<Element[]> content) =>
        Gallery.Add($"Pictures/Bosses/{name}", scene => scene.Add(new BossesPage(content())));

    static IEnumerable<Picture?> All(BossMood mood, BossCrop crop) =>
        BossPictures.Names.Select(name => BossPictures.Of(name, mood, crop));

    static Grid Sheet(float top, int columns, float rowHeight, IEnumerable<Picture?> pictures) => new()
    {
        Top = top,
        Left = 6,
        Right = 6,
        Columns = columns,
        RowHeight = rowHeight,
        Gap = 6,
        Children = [.. pictures.Select(picture => new Image(picture))],
    };
}
