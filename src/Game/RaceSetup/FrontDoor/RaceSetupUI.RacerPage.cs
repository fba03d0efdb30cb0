namespace Kerbstorm;

partial class RaceSetupUI
{
    readonly Stepper racerCountInputField = new() { Name = "RacerCount", Most = TestRace.MostRacers };
    readonly Segments skill = new([.. Enumerable.Range(0, TestRace.Skills).Select(index => TestRace.Text($"Skill_{index}"))]) { Width = 480 };
    readonly Switch boss = new() { Name = "Boss" };
    readonly Label bossLine = new() { Left = 22, Right = 130, Bottom = 10, Align = Align.Left, Style = Style.Small, Colour = Tone.TextSoft };
    readonly Column racerSortLayoutParent = new() { Gap = 8, Left = 0, Right = 0 };

    Element RacerPage()
    {
        racerCountInputField.Changed = UpdateRacerCount;
        skill.Switched = index => Change(() => Race.Skill = index);
        boss.Switched = wanted => Change(() => Race.WantsBoss = wanted);
        var bossSetting = Setting("Boss", boss, height: 96);
        bossSetting.Add(bossLine);
        return new Element("RacerPage")
        {
            Active = false,
            Children =
            [
                new Field(),
                new IconButton(Icons.Back) { Left = Space.Edge, Top = 20, Shortcut = Key.Escape, Pressed = OnPressedExitButton },
                new Label(TestRace.Text("RivalsTitle")) { Top = 26, Style = Style.Title, Shadow = Tone.Ink },
                new Column { Left = Space.Edge, Right = Space.Edge, Top = 116, Bottom = 24, Gap = 10, Children =
                [
                    Setting("Cars", racerCountInputField),
                    Setting("Skill", skill),
                    bossSetting,
                    new Element("Headings") { Left = 0, Right = 0, Height = 34, Children =
                    [
                        Heading("Column_Car", left: 122, width: 220),
                        Heading("Column_Place", left: 366, width: 180),
                        Heading("Column_Boosters", left: null, width: 124),
                    ]},
                    new ScrollView { Left = 0, Right = 0, Content = racerSortLayoutParent },
                    new Row { Left = 130, Right = 130, Height = 136, Children = [RaceButton()] },
                ]},
            ]
        };
    }

    static Plate Setting(string key, Element control, float height = 80)
    {
        control.Right = 14;
        return new(Surface.Panel)
        {
            Left = 0,
            Right = 0,
            Height = height,
            Children =
            [
                new Label("FrontDoor", key) { Left = 22, Top = 0, Size = new(160, height > 80 ? 60 : 76), Align = Align.Left, Style = Style.Number },
                control,
            ]
        };
    }

    /// <param name="left">None: the column stands at the right edge.</param>
    static Label Heading(string key, float? left, float width) =>
        new("FrontDoor", key) { Left = left, Right = left == null ? 4 : null, Width = width, Bottom = 0, Style = Style.Tag, Colour = Tone.TextSoft };

    void RefreshRacerPage()
    {
        racerCountInputField.Value = Race.Racers.Count;
        skill.Chosen = Race.Skill;
        boss.IsOn = Race.WantsBoss;
        bossLine.Text = string.Format(TestRace.Text("Boss_Line"), Race.NearestBoss.boss!.bossName);
        foreach (var surplus in racerSortLayoutParent.Children.Skip(Race.Racers.Count))
            surplus.Destroy();
        while (racerSortLayoutParent.Children.Length < Race.Racers.Count)
            racerSortLayoutParent.Add(new RacePairTest(Race, racerSortLayoutParent.Children.Length, Change));
        foreach (var row in racerSortLayoutParent.Children.Cast<RacePairTest>())
            row.Refresh();
    }
}
