namespace Kerbstorm;

/// <summary>The player's car as the menus show it: in the livery and the paint of its record.</summary>
public static class MenuCar
{
    /// <param name="skinId">Another livery than the chosen one, to try it on.</param>
    /// <param name="isOnStage">Seen so large that it is worth a rounder model, which takes twice as long to build.</param>
    public static CarBodyModel Body(PlayerCarData car, string? skinId = null, bool isOnStage = true)
    {
        var preset = GameData.GetCar(car.carId);
        return CarBodyModel.Of(preset, Skin(preset, skinId ?? car.currentSkinId), car.ColourNumber, isOnStage);
    }

    /// <inheritdoc cref="Body"/>
    public static Picture Picture(PlayerCarData car, string? skinId = null)
    {
        skinId ??= car.currentSkinId;
        var picture = GameData.GetCarSprite(car.carId, skinId)!;
        return GameData.GetSpriteColorRacer(car.carId, skinId, car.ColourNumber)?.On(picture) ?? picture;
    }

    static CarSkin? Skin(CarPreset preset, string skinId) => preset.carSkins.Find(skin => skin.skinId == skinId);
}
