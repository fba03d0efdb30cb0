namespace Kerbstorm;

/// <summary>The demo shop: the offers of the day, then a row of articles for each section.</summary>
public sealed class Shop : Column
{
    public Shop(List<List_Shop> sections, List<Offer_to_day> offers)
    {
        Gap = Space.Gap;
        Padding = Space.Edge;
        foreach (var offer in offers)
            Add(offer.template());
        foreach (var section in sections)
        {
            Add(new Label(section.name) { Style = Style.Heading });
            Add(new Row { Left = 0, Right = 0, Gap = Space.Gap, Children = [.. section.productslist.Select(Slot)] });
        }
    }

    static Plate Slot(Products_List item) => new(Surface.Panel)
    {
        Height = 310,
        Children =
        [
            new Label(item.name) { Left = 8, Right = 8, Top = 12, Style = Style.Label },
            new Image(item.productPicture) { Top = 54, Size = new(130, 116) },
            new Label(item.AmountText(18)) { Top = 176, Style = Style.Number },
            new Button("")
            {
                Name = item.name,
                Bottom = 18,
                Size = new(190, 68),
                Cost = new(item.price, item.currencyPicture),
                Pressed = () => GlobalManager.instance.OpenBuyWindow(item),
            },
        ],
    };
}
