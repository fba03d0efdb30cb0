namespace Kerbstorm;

/// <summary>The paints of a car in a row.</summary>
public class CarSetColorUI : Element
{
    public float OffsetBetweenPresets = 40;
    public int MaxColors = 7;
    public CarPreset? CurrentCar;
    public ISetColor? CarOnScene;
    public readonly List<ColorPresentUI> Colors = [];

    public void SelectCar(CarPreset car, ISetColor target)
    {
        CurrentCar = car;
        CarOnScene = target;
        foreach (var entry in Colors)
            entry.Active = false;
        if (car.AvailibleColors.Count > MaxColors)
            Log.Error(new InvalidOperationException(
                $"In carPreset({car.CarID}) Available colors are greater than the maximum count (Max count is {MaxColors})"));
        foreach (var (i, color) in car.AvailibleColors.Take(MaxColors).Index())
        {
            if (i == Colors.Count)
                Colors.Add(Add(new ColorPresentUI { Left = i * (ColorPresentUI.Side + OffsetBetweenPresets) }));
            Colors[i].Show(color);
            Colors[i].Pressed = () => Select(i, color);
            if (i == 0)
                Select(i, color);
            else
                Colors[i].SetSelected(false);
        }
    }

    void Select(int chosen, CarColorPreset color)
    {
        foreach (var (i, entry) in Colors.Index())
            entry.SetSelected(i == chosen);
        CarOnScene?.SetColor(color);
    }
}
