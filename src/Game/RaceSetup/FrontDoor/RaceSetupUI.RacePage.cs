namespace Kerbstorm;

partial class RaceSetupUI
{
    readonly Turntable stage = new() { Bottom = 640 };
    readonly Label carName = new() { Left = 0, Right = 0, Top = 0, Style = Style.Title with { Size = 40 }, Shadow = Tone.Ink };
    readonly CarFigure speedBar = new("Speed", full: 280), accelerationBar = new("Acceleration", full: 185);
    readonly Framed trackPicture = new() { Left = 12, Top = 14, Size = new(250, 148) };
    readonly Label trackName = new() { Left = 66, Right = 66, Style = Style.Heading, Shadow = Tone.Ink };
    readonly Stepper lapCountInputField = new() { Name = "Laps", Right = 14, Bottom = 18, Most = TestRace.MostLaps };
    readonly Row boosterSlots = new() { Left = 0, Right = 0, Height = 172, Gap = Space.Gap, KeepsDirection = true };
    readonly Button rivalsButton = new("FrontDoor", "Rivals") { Name = "Rivals", Width = 262, Height = 128 };

    Element RacePage()
    {
        lapCountInputField.Changed = UpdateLapCount;
        rivalsButton.Pressed = OnPressedSetRacersButton;
        return new Element("RacePage")
        {
            Children =
            [
                new Field(),
                stage,
                new Logo(width: 420) { Top = 84 },
                new Row { Left = Space.Edge, Top = 16, Gap = Space.Gap, Children =
                [
                    new SoundSwitch(Icons.Music, () => SettingsProfile.IsGameMusicOpen, SwitchMusic) { Name = "Music" },
                    new SoundSwitch(Icons.Sound, () => SettingsProfile.IsGameSoundOpen, on => SettingsProfile.IsGameSoundOpen = on) { Name = "Sound" },
                ]},
                new Button("FrontDoor", "HowTo") { Right = Space.Edge + 4, Top = 16, Size = new(240, 72), Pressed = ExplainGame },
                new Element("Cars") { Left = Space.Edge, Right = Space.Edge, Bottom = 790, Height = 92, KeepsDirection = true, Children =
                [
                    new IconButton(Icons.Before) { Name = "CarBefore", Left = 0, Height = 92, Shortcut = Key.Left, Pressed = () => TurnCar(-1) },
                    new IconButton(Icons.Next) { Name = "NextCar", Right = 0, Height = 92, Shortcut = Key.Right, Pressed = () => TurnCar(1) },
                ]},
                new Column { Left = Space.Edge, Right = Space.Edge, Bottom = 24, Gap = 16, Children =
                [
                    new Element("Car") { Left = 0, Right = 0, Height = 100, Children =
                    [
                        carName,
                        new Row { Left = 30, Right = 30, Bottom = 0, Height = 48, Gap = 40, Children = [speedBar, accelerationBar] },
                    ]},
                    new Plate(Surface.Panel) { Left = 0, Right = 0, Height = 178, Radius = Radius.Panel, Children =
                    [
                        trackPicture,
                        new Element("Tracks") { Left = 276, Right = 14, Top = 16, Height = 64, KeepsDirection = true, Children =
                        [
                            trackName,
                            new IconButton(Icons.Before)
                                { Name = "TrackBefore", Left = 0, Size = new(60, 64), Fill = .5f, Shortcut = Key.Up, Pressed = () => TurnTrack(-1) },
                            new IconButton(Icons.Next)
                                { Name = "NextTrack", Right = 0, Size = new(60, 64), Fill = .5f, Shortcut = Key.Down, Pressed = () => TurnTrack(1) },
                        ]},
                        new Label("FrontDoor", "Laps")
                            { Left = 276, Right = 220, Bottom = 18, Height = 64, Align = Align.Right, Style = Style.Number, Colour = Tone.TextSoft },
                        lapCountInputField,
                    ]},
                    boosterSlots,
                    new Row { Left = 8, Right = 8, Height = 136, Gap = 18, Children = [rivalsButton, RaceButton()] },
                ]},
            ]
        };
    }

    void TurnCar(int by) => Change(() => Race.ChoosePlayerCar(Beside(Race.Cars, Race.Player.Car, by)));
    void TurnTrack(int by) => SelectTrack(Beside(Race.Tracks, Race.Track, by));

    static T Beside<T>(List<T> all, T chosen, int by) => all[(all.IndexOf(chosen) + by + all.Count) % all.Count];

    void RefreshRacePage()
    {
        var car = Race.Player.Car;
        stage.Show(CarBodyModel.Of(car));
        carName.Text = car.m_carName.ToUpperInvariant();
        speedBar.Show(RacePairTest.SpeedOf(car));
        accelerationBar.Show(RacePairTest.AccelerationOf(car));

        trackPicture.Picture = Race.Track.m_TrackIcon;
        trackName.Text = Race.Track.m_TrackName;
        lapCountInputField.Value = Race.Laps;

        boosterSlots.DestroyChildren();
        foreach (var (slot, booster) in Race.Boosters.Index())
            boosterSlots.Add(new BoosterTile(booster, slot, isQuiet: !Race.Player.HasBoosters) { Name = $"Slot{slot + 1}", Pressed = () => PickBooster(slot) });

        rivalsButton.SmallPrint = Race.BossLeague is { boss: { } boss } ? string.Format(TestRace.Text("Boss_Short"), boss.bossName)
            : string.Format(TestRace.Text("Grid_Short"), Race.Racers.Count, TestRace.Text($"Skill_{Race.Skill}").ToLowerInvariant());
    }
}
