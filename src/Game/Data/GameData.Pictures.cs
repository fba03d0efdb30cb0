namespace Kerbstorm;

/// <summary>Pictures, colours and names of things.</summary>
static partial class GameData
{
    const string UsualFlag = "us";

    internal static readonly string[] FlagsOfOpponents =
        ["us", "ch", "kr", "gr", "cn", "gb", "il", "jp", "es", "it", "rs", "no", "pt", "ru", "de", "yt"];
    static List<Picture>? flags;

    public static Picture? GetChestSprite(string name) => Assets.Find<Picture>($"Sprites/Chests/{name}");
    public static Picture? GetEmojiSprite(int number) => Assets.Find<Picture>($"Sprites/Emojies/{number}");
    public static Picture? GetRaritySpritesWithName(string name) => Assets.Find<Picture>($"Sprites/{name}");
    public static Picture? GetRaretySprite(int index) => Assets.FindAll<Picture>("Sprites/RareSpritesPassive")[index];
    public static Template? GetObjectFromResources(string path) => Template.Find(path);

    public static List<Picture> GetAllFlagSprites() => Assets.FindAll<Picture>("NewFlags");

    public static Picture? GetFlagSprite(string flagName)
    {
        flags ??= GetAllFlagSprites();
        return flags.Find(flag => flag.Name == flagName.ToLowerInvariant()) ?? flags.Find(flag => flag.Name == UsualFlag);
    }

    public static Picture? GetNewFlag(string countryCode) => GetFlagSprite(countryCode);

    public static string GetRandomFlagName() =>
        GetAllFlagSprites().FindAll(flag => FlagsOfOpponents.Contains(flag.Name)) is { Count: > 0 } fitting ? Dice.Pick(fitting).Name : UsualFlag;

    public static RegimeSettings? GetCarRegime(string carId) => AllRegimes.Find(regime => regime.Lists(carId));
    public static CarConfig GetCarConfigWithId(string carId) => GetCar(carId).GetCarConfig;
    public static string? GetCarID(CarTemplate template) => AllAvailableCars.Find(car => car.m_CarTemplate == template)?.m_CarId;

    public static Picture? GetCarSprite(string carId, string skinId)
    {
        var skins = GetCar(carId).carSkins;
        return skins.Find(skin => skin.skinId == skinId)?.skinSprite ?? skins[0].skinSprite;
    }

    /// <summary>For the picture of the player's car. None: the picture keeps its own colours.</summary>
    public static SpriteMaterial? GetSpriteColor(CarPreset preset, PlayerCarData car)
    {
        if (preset.carSkins.Find(skin => skin.skinId == car.currentSkinId) is { isColorable: true })
            return Painted(preset, car.ColourNumber);
        return car.isPlayerBossCar ? preset.spriteMaterial : null;
    }

    /// <summary>For the picture of an opponent's car.</summary>
    public static SpriteMaterial? GetSpriteColorRacer(string carId, string skinId, int colourIndex)
    {
        var preset = GetCar(carId);
        return preset.carSkins.Find(skin => skin.skinId == skinId) is { isColorable: true } ? Painted(preset, colourIndex) : null;
    }

    static SpriteMaterial Painted(CarPreset preset, int colour) =>
        preset.spriteMaterial with { CarColor = preset.carColors[colour].colorPreset.carSpriteColor };

    public static string GetCarRaretyName(CarRarity rarity) =>
        rarity switch { CarRarity.Common => "COMMON", CarRarity.Rare => "RARE", CarRarity.Epic => "EPIC", _ => "LEGEND" };

    public static SKColor GetCarRarityColor(CarRarity rarity) => rarity switch
    {
        CarRarity.Common => new(64, 190, 64),
        CarRarity.Rare => new(25, 149, 255),
        CarRarity.Epic => new(188, 59, 188),
        _ => new(243, 147, 0),
    };
    public static SKColor GetCarRaretyColor(CarRarity rarity) => GetCarRarityColor(rarity);

    /// <summary>The rarities that meet in a race with such a car.</summary>
    public static List<CarRarity> GetRaceableCarsCount(CarRarity rarity) => rarity switch
    {
        CarRarity.Common => [CarRarity.Common, CarRarity.Rare],
        CarRarity.Rare => [CarRarity.Rare, CarRarity.Epic],
        _ => [CarRarity.Epic, CarRarity.Rare, CarRarity.Legend],
    };
}
