namespace Kerbstorm;

partial class RaceSetupUI
{
    /// <summary>The first page, and the one with the racers.</summary>
    public readonly Element raceSetupParent, racerSetupParent;
    public readonly DropDown regimeSelectDropDown = new() { Name = "Regime" }, trackDropDown = new() { Name = "Track" };
    /// <summary>Its choice is not read: the track decides.</summary>
    public readonly DropDown raceModeDropDown = new(Enum.GetNames<RaceMode>()) { Name = "Mode" };
    public readonly NumberField lapCountInputField = new("Laps"), racerCountInputField = new("Racers");
    public readonly Column racerSortLayoutParent = new() { Gap = 8 };

    public RaceSetupUI()
    {
        regimeSelectDropDown.Switched = _ => UpdateSelectedRegime();
        trackDropDown.Switched = _ => SelectTrack();
        lapCountInputField.Box.Changed = UpdateLapCount;
        racerCountInputField.Box.Changed = UpdateRacerCount;
        Children =
        [
            new Field(),
            new TitleSlab("TEST RACE") { Top = 20 },
            PageBar.BackButton(OnPressedExitButton),
            raceSetupParent = RacePage(),
            racerSetupParent = RacerPage(),
        ];
    }

    Element RacePage() => new()
    {
        Children =
        [
            new Column { Width = 680, Top = 150, Gap = Space.Gap, Children =
            [
                Line("Regime", regimeSelectDropDown),
                Line("Track", trackDropDown),
                Line("Mode", raceModeDropDown),
                Line("Laps", lapCountInputField),
                Line($"Racers, at most {MostRacers}", racerCountInputField),
            ]},
            Forward("SET RACERS", OnPressedSetRacersButton),
        ],
    };

    Element RacerPage() => new()
    {
        Active = false,
        Children =
        [
            new Element { Width = 680, Top = 124, Height = 32, Children =
            [
                new Label("Car (the first is yours)") { Left = 20, Style = Style.Strong },
                new Label("Pole") { Right = 150, Width = 120, Style = Style.Strong },
                new Label("Boosters") { Right = 16, Style = Style.Strong },
            ]},
            new ScrollView { Width = 680, Top = 164, Bottom = 156, Content = racerSortLayoutParent },
            Forward("RACE", OnPressedRaceButton),
        ],
    };

    static Plate Line(string name, Element control)
    {
        control.Right = Space.Pad;
        return new(Surface.Row)
        {
            Left = 0,
            Right = 0,
            Height = 104,
            Children = [new Label(name) { Left = 28, Style = Style.Label }, control],
        };
    }

    static Button Forward(string text, Action pressed) => new(text)
    {
        Bottom = 24,
        Size = new(460, 112),
        Kind = ButtonKind.Primary,
        Shortcut = Key.Enter,
        Pressed = pressed,
    };
}
