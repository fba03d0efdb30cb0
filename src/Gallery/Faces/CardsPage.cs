namespace Kerbstorm;

public sealed class CardsPage : Page
{
    public CardsPage() : base(Say("YOUR CARS", "DEINE AUTOS", "سياراتك", "マイカー"))
    {
        var newest = Car("NIGHTJAR", Rarity.Epic, CarBody.Drift, 0x2B3050, 0xFF5BB5, 2, 3, 8);
        newest.IsNew = true;
        Add(new Grid
        {
            Top = 130,
            Left = Space.Edge,
            Right = Space.Edge,
            RowHeight = 256,
            Gap = 16,
            Children =
            [
                Car("EMBERTAIL", Rarity.Legend, CarBody.Race, 0xF23D4C, 0xFFFFFF, 7, 34, 40),
                Car("SIDEWINDER", Rarity.Epic, CarBody.Drift, 0x17B5C4, 0xFFFFFF, 5, 20, 20),
                Car("PEBBLE", Rarity.Common, CarBody.Street, 0xE8B52C, 0x2B3050, 9, 61, 100),
                Car("DUNE KING", Rarity.Rare, CarBody.Offroad, 0xE07B2A, 0x2B3050, 6, 12, 30),
                Car("SCREE", Rarity.Rare, CarBody.StreetOffroad, 0x3E74FF, 0xFFD92E, 4, 17, 15), newest,
                Locked("AUREOLE", Rarity.Legend, CarBody.Race), Locked("BISON", Rarity.Epic, CarBody.Offroad), Locked("POCKET", Rarity.Common, CarBody.Street),
            ]
        });
        Add(new Row
        {
            Bottom = 60,
            Gap = 30,
            Children =
            [
                .. new[] { ChestType.Bronze, ChestType.Silver, ChestType.Gold, ChestType.Platinum }
                    .Select(kind => new Image(Chests.Picture(kind, open: kind == ChestType.Gold)) { Size = new(136, 130) }),
            ]
        });
    }

    static GarageCard Car(string name, Rarity rarity, CarBody body, uint paint, uint stripe, int level, int have, int needed)
    {
        var card = Card(name, rarity, Cars.Picture(body, Tone.Hex(paint), Tone.Hex(stripe)));
        card.Level = level;
        card.ShowProgress(have, needed, isReady: have >= needed);
        return card;
    }

    static GarageCard Locked(string name, Rarity rarity, CarBody body)
    {
        var card = Card(name, rarity, Cars.Picture(body, Tone.Off, Tone.Off));
        card.ShowLock(Say("Level 12", "Stufe 12", "المستوى 12", "レベル12"));
        return card;
    }

    static GarageCard Card(string name, Rarity rarity, Picture picture) => new(windowHeight: 146)
    {
        Tones = TonePair.Of(rarity),
        Pips = rarity,
        Title = { Text = name },
        Portrait = { Picture = picture },
    };
}
