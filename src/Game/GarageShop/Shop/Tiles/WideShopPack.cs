namespace Kerbstorm;

/// <summary>A pack laid on its side, across the whole list.</summary>
public class WideShopPack : ShopPack
{
    protected override void Show(PackPart goods)
    {
        Height = PackStrip.Tall;
        Add(new PackStrip(goods.Tones, PackLooks.Name(Pack), goods.Prize.Picture, goods.Prize.Caption, shopButton));
    }
}
