namespace Kerbstorm;

/// <summary>The car on show while one is picked; it takes a colour.</summary>
public class CarInSelectMenuTemplate : Actor, ISetColor
{
    public readonly List<SetColorForMaskMaterial> SetColorObjects;

    public CarInSelectMenuTemplate(CarPreset car) => SetColorObjects = Add(CarBodyModel.Of(car)).AllBelow<SetColorForMaskMaterial>();

    public void SetColor(CarColorPreset color)
    {
        foreach (var part in SetColorObjects)
            part.SetColor(color);
    }
}
