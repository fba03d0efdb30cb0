namespace Kerbstorm;

/// <summary>One racer of a race that is put together by hand: car, place on the grid, and whether there are boosters.</summary>
public class RacePairTest : Plate
{
    public readonly DropDown carNameDropDown;
    public readonly Stepper pollPositionInputField;
    public readonly Switch abilityToggle;

    readonly TestRace race;
    readonly int index;
    readonly Image carImage;
    readonly Label who, figures;

    /// <param name="change">Carries out a change of the race, stores it and shows it.</param>
    public RacePairTest(TestRace race, int index, Action<Action> change) : base(index == 0 ? Kerbstorm.Surface.Of(Tone.RareDeep) : Kerbstorm.Surface.Row)
    {
        this.race = race;
        this.index = index;
        Left = 0;
        Right = 0;
        Height = 104;
        Children =
        [
            carImage = new Image { Left = 8, Top = 6, Size = new(108, 62) },
            who = new Label { Left = 8, Width = 108, Bottom = 8, Style = Style.Tag, Colour = Tone.Action },
            carNameDropDown = new DropDown([.. race.Cars.Select(car => car.m_carName)])
            {
                Name = $"Car{index + 1}", Left = 122, Top = 8, Size = new(232, 56),
                Switched = chosen => change(() => OnCarNameChanged(race.Cars[chosen])),
            },
            figures = new Label { Left = 126, Right = 130, Bottom = 9, Align = Align.Left, Style = Style.Small, Colour = Tone.TextSoft },
            pollPositionInputField = new Stepper
            {
                Name = $"Place{index + 1}", Left = 366, Top = 6, Width = 180, Changed = pole => change(() => race.Place(Entry, pole)),
            },
            abilityToggle = new Switch { Name = $"Boosters{index + 1}", Right = 16, Top = 12, Switched = on => change(() => Entry.HasBoosters = on) },
        ];
    }

    TestRace.Entry Entry => race.Racers[index];

    public static int SpeedOf(CarPreset car) => GameData.GetCarSpeed(car.GetPower, car.GetCarConfig.MaxRPM);
    public static int AccelerationOf(CarPreset car) => (int)GameData.GetCarAcceleration(car.GetPower, car.CarTemplate.WheelRadius);

    public void Refresh()
    {
        var boss = index == 1 ? race.BossLeague?.boss : null; // who takes the place of the first rival, and brings a car
        var car = boss?.bossCar ?? Entry.Car;
        carImage.Picture = car.carSkins[0].skinSprite;
        carNameDropDown.Chosen = race.Cars.IndexOf(car);
        carNameDropDown.Interactable = boss == null;
        who.Text = index == 0 ? TestRace.Text("You") : boss?.bossName ?? "";
        figures.Text = string.Format(TestRace.Text("Figures"), SpeedOf(car), AccelerationOf(car));
        pollPositionInputField.Value = Entry.Pole;
        pollPositionInputField.Most = race.Racers.Count;
        abilityToggle.IsOn = Entry.HasBoosters;
    }

    void OnCarNameChanged(CarPreset car)
    {
        if (index == 0)
            race.ChoosePlayerCar(car);
        else
            Entry.Car = car;
    }
}
