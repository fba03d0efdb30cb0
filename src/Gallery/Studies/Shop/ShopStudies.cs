using static Kerbstorm.Studies;

namespace Kerbstorm;

/// <summary>Puts the studies of shop, showroom and chests into the gallery.</summary>
static class ShopStudies
{
    [Pages]
    static void Define()
    {
    }

    static Element OverHub(Element popup) => new() { Children = [new HubPage(), new Veil(), popup] };
}
