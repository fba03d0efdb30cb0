namespace Kerbstorm;

/// <summary>All pictures of one kind that the tables name, side by side.</summary>
public sealed class PicturesPage : Page
{
    PicturesPage(string title, int columns, float rowHeight, IEnumerable<Picture?> pictures) : base(title.ToUpperInvariant()) => Add(new Grid
    {
        Top = 130,
        Left = Space.Edge,
        Right = Space.Edge,
        Columns = columns,
        RowHeight = rowHeight,
        Gap = Space.Gap,
        Children = [.. pictures.Select(picture => new Image(picture))],
    });

    [Pages]
    static void Define()
    {
        Add("Cars", 4, 112, () => GameData.AllAvailableCars.Select(car => car.carSkins[0].skinSprite));
        Add("Skins", 4, 112, () => GameData.AllAvailableCars.SelectMany(car => car.carSkins.Skip(1)).Select(skin => skin.skinSprite));
        Add("Bosses/OfTheTables", 5, 150, () => [.. Bosses.Select(boss => boss.bossSprite), .. Bosses.Select(boss => boss.headSprite)]);
        Add("Tracks", 3, 200, () => GameData.AllTracks.Select(track => track.m_TrackIcon));
        Add("Flags", 12, 38, GameData.GetAllFlagSprites);
        Add("Emblems", 7, 120, () =>
        [
            .. GameData.GetLeagues().NormalLeagues.Select(league => league.LeagueSprite),
            .. GameData.GetAllPerks().Select(perk => perk.perkSprite),
            .. Enum.GetNames<ChestType>().Select(GameData.GetChestSprite),
            .. Enum.GetValues<EmojiType>().Select(emoji => GameData.GetEmojiSprite((int)emoji)),
            .. Enum.GetNames<CarRarity>().Select(GameData.GetRaritySpritesWithName),
        ]);
    }

    static List<BossAsset> Bosses => Assets.FindAll<BossAsset>("Balance/Bosses");

    static void Add(string name, int columns, float rowHeight, Func<IEnumerable<Picture?>> pictures) =>
        Gallery.Add($"Pictures/{name}", scene => scene.Add(new PicturesPage(name, columns, rowHeight, pictures())));
}
