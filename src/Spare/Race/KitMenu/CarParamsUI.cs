namespace Kerbstorm;

/// <summary>Power, control and mass of a car against the largest of all.</summary>
public class CarParamsUI : Element
{
    public readonly ProgressBar PowerSlider = new(), ControlSlider = new(), MassSlider = new();
    public readonly Label DescriptionText = new() { Wraps = true, Width = 600 };
    /// <summary>Lengths of a bar a second.</summary>
    public float ChangeParamsSpeed = 2;
    public float MaxPower, MaxControl, MaxMass;

    public CarParamsUI() => Add(new Column
    {
        Gap = Space.Gap,
        Children = [Line("Power", PowerSlider), Line("Control", ControlSlider), Line("Mass", MassSlider), DescriptionText],
    });

    static Row Line(string key, Bar bar) => new() { Children = [new Label(MainMenuUI.Table, key) { Width = 160 }, bar] };

    public void SelectCar(CarPreset car)
    {
        var cars = WorldLoading.AvailableCars;
        if (MaxPower == 0)
        {
            MaxPower = cars.Max(one => one.GetPower);
            MaxControl = cars.Max(one => one.GetControl);
            MaxMass = cars.Max(one => one.GetMass);
        }
        Move(PowerSlider, car.GetPower / MaxPower);
        Move(ControlSlider, car.GetControl / MaxControl);
        Move(MassSlider, car.GetMass / MaxMass);
        DescriptionText.Text = car.Description;
    }

    void Move(Bar bar, float value)
    {
        Tween.StopAll(bar);
        if (IsShown)
            bar.FillTo(value, MathF.Abs(value - bar.Value) / ChangeParamsSpeed);
        else
            bar.Value = value;
    }
}
