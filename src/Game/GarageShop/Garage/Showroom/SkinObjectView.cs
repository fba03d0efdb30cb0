namespace Kerbstorm;

/// <summary>One livery in the showroom's list.</summary>
public sealed class SkinObjectView(CarSkin skin, CarRarity rarity)
    : LiveryTile(Texts.Find("StreetCarBalances", skin.skinName), (Rarity)rarity)
{
    public CarSkin Skin => skin;
    public Button buyButton => Buy;

    /// <summary>Liveries are sold only for a car that the player has.</summary>
    public void SetSkinObjectView(PlayerCarData car)
    {
        Car = MenuCar.Picture(car, skin.skinId);
        IsWorn = car.currentSkinId == skin.skinId;
        Price = car.isCollected && !car.openedSkinIds.Contains(skin.skinId) ? skin.DiamondAmount : null;
    }
}
