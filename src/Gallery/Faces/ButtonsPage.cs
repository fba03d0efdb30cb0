namespace Kerbstorm;

public sealed class ButtonsPage : Page
{
    public ButtonsPage() : base(Say("BUTTONS", "KNÖPFE", "أزرار", "ボタン"))
    {
        Add(new Column
        {
            Top = 130,
            Left = Space.Edge,
            Right = Space.Edge,
            Gap = 22,
            Children =
            [
                new Button(Say("RACE", "RENNEN", "سباق", "レース"))
                {
                    Kind = ButtonKind.Primary, Size = new(380, 120),
                    SmallPrint = Say("Street series · 3 races", "Straßenserie · 3 Rennen", "سلسلة الشوارع · 3 سباقات", "ストリートシリーズ・3戦"),
                },
                Line(new(Say("CHANGE", "ÄNDERN", "تغيير", "変更")),
                    new(Say("LOCKED", "GESPERRT", "مقفل", "ロック中")) { Interactable = false, Icon = Showpieces.ShutLock },
                    new(Say("GO VIP", "VIP", "كبار الزوار", "VIPへ")) { Kind = ButtonKind.Vip, Icon = Icons.Crown }),
                Line(new(Say("UPGRADE", "VERBESSERN", "ترقية", "強化")) { Kind = ButtonKind.Positive, Money = Icons.Coin, Price = "800" },
                    new(Say("QUIT RACE", "AUFGEBEN", "مغادرة السباق", "リタイア")) { Kind = ButtonKind.Negative }),
                Line(new("OK") { Height = 64, Kind = ButtonKind.Primary },
                    new(Say("LATER", "SPÄTER", "لاحقًا", "あとで")) { Height = 64 }, new("") { Height = 64, Money = Icons.Diamond, Price = "99" }),
                new Row { Gap = 30, Top = 20, Children =
                [
                    Side(Icons.Gift, Say("Daily", "Täglich", "يومي", "デイリー"), "1"), Side(Icons.Crown, "VIP", "", Surface.Vip),
                    Side(Icons.Road, Say("Road", "Weg", "الطريق", "ロード"), Badge.Up, good: true),
                    new IconButton(Icons.Settings), new IconButton(Icons.Back), new IconButton(Icons.Close) { Kind = ButtonKind.Negative },
                ]},
                new Row { Gap = 20, Children =
                [
                    new MoneyPill(Icons.Coin) { Width = 230, Amount = 12450, Pressed = () => { } },
                    new MoneyPill(Icons.Diamond) { Width = 230, Amount = 385, Pressed = () => { } },
                    new Countdown("2h 41m"),
                ]},
                new SpokenLine(Oblera.Head, Advice) { Top = 20 },
            ]
        });
        Add(new TabBar(
            Tab(Icons.Shop, Say("Shop", "Laden", "المتجر", "ショップ"), "1"), Tab(Icons.Garage, Say("Garage", "Garage", "المرآب", "ガレージ"), "3", good: true),
            Tab(Icons.Race, Say("Race", "Rennen", "سباق", "レース"), chosen: true),
            Tab(Icons.Missions, Say("Missions", "Missionen", "المهام", "ミッション"), "2"), Tab(Icons.Trophy, Say("Cups", "Pokale", "الكؤوس", "カップ"))));
    }

    static Row Line(params Button[] buttons)
    {
        foreach (var button in buttons)
            button.Width = null; // share the line
        return new() { Left = 0, Right = 0, Gap = 20, Children = [.. buttons] };
    }

    static SideButton Side(Icon icon, string caption, string badge, Surface? surface = null, bool good = false)
    {
        var button = new SideButton(icon, caption) { Surface = surface ?? Surface.Panel };
        button.Badge.Text = badge;
        button.Badge.IsGood = good;
        return button;
    }

    static TabButton Tab(Icon icon, string caption, string badge = "", bool good = false, bool chosen = false)
    {
        var tab = new TabButton(icon, caption) { IsChosen = chosen };
        tab.Badge.Text = badge;
        tab.Badge.IsGood = good;
        return tab;
    }
}
