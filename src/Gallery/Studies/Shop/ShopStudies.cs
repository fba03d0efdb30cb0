using static Kerbstorm.Studies;

namespace Kerbstorm;

/// <summary>Puts the studies of shop, showroom and chests into the gallery.</summary>
static class ShopStudies
{
    [Pages]
    static void Define()
    {
        Add("Shop/Front", () => ShopStudy.Front(0));
        Add("Shop/Later", ShopStudy.Later);
        Add("Shop/Special", () => ShopStudy.Front(1));
        Add("Shop/More", ShopStudy.FrontEnd);
        Add("Shop/Bundles", () => ShopStudy.Expanded(0));
        Add("Shop/Chests", () => ShopStudy.Expanded(1));
        Add("Shop/Boosters", () => ShopStudy.Expanded(3));
        Add("Shop/Coins", () => ShopStudy.Expanded(4));
        Add("Shop/Diamonds", () => ShopStudy.Expanded(5));
        Add("Offers/Vip", () => OverHub(OfferStudies.Vip()));
        Add("Offers/Starter", () => OverHub(OfferStudies.Starter()));
    }

    static Element OverHub(Element popup) => new() { Children = [new HubPage(), new Veil(), popup] };
}
