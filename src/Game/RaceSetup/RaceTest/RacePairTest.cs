namespace Kerbstorm;

/// <summary>One racer of a test race: car, place on the grid, and whether it carries the basic boosters.</summary>
public sealed class RacePairTest : Plate
{
    public readonly DropDown carNameDropDown = new() { Left = 12, Top = 12, Width = 330 };
    public readonly NumberField pollPositionInputField = new("Pole") { Right = 150, Width = 120 };
    public readonly Switch abilityToggle = new() { Right = 20 };
    public readonly Label speedText = new() { Left = 20, Bottom = 12, Style = Style.Small };
    public readonly Label accelerationText = new() { Left = 160, Bottom = 12, Style = Style.Small };
    public string carId = "";
    public int pollPosition, maxPollPosition;
    public RegimeSettings selectedRegime = null!;

    public RacePairTest() : base(Kerbstorm.Surface.Row)
    {
        Left = 0;
        Right = 0;
        Height = 122;
        carNameDropDown.Switched = _ => OnCarNameChanged();
        pollPositionInputField.Box.Changed = OnCarPollPositionChanged;
        Children = [speedText, accelerationText, pollPositionInputField, abilityToggle, carNameDropDown];
    }

    public void SetRacePairTest(RegimeSettings regime, int lastPole, int currentPollPosition)
    {
        selectedRegime = regime;
        maxPollPosition = lastPole;
        pollPosition = currentPollPosition;
        carNameDropDown.Options = [.. regime.AvailableCars.Select(car => car.m_carName)];
        pollPositionInputField.Text = $"{currentPollPosition}";
        OnCarNameChanged();
        OnCarPollPositionChanged();
    }

    /// <summary>A car that the regime no longer has gives way to its first.</summary>
    public void SetAsId(string id, bool ability, int pole)
    {
        abilityToggle.IsOn = ability;
        pollPositionInputField.Text = $"{pole}";
        carNameDropDown.Chosen = Math.Max(0, selectedRegime.AvailableCars.FindIndex(car => car.m_CarId == id));
        OnCarNameChanged();
        OnCarPollPositionChanged();
    }

    public void OnCarNameChanged()
    {
        var car = selectedRegime.AvailableCars[carNameDropDown.Chosen];
        var figures = ShownCars.Figures(car, level: 1);
        carId = car.m_CarId;
        speedText.Text = $"Speed =>{figures[0].Value}";
        accelerationText.Text = $"Acceleration =>{figures[1].Value}";
    }

    public void OnCarPollPositionChanged()
    {
        if (pollPositionInputField.Number is not { } pole)
            Refuse("Enter Numeric Value");
        else if (pole < 1 || pole > maxPollPosition)
            Refuse($"Enter Value 1 and {maxPollPosition}");
        else
            pollPosition = pole;
    }

    public IEnumerator<Wait> WarningCoroutine() => pollPositionInputField.Flash();

    void Refuse(string warning)
    {
        Log.Warning(warning);
        Run(WarningCoroutine());
    }
}
