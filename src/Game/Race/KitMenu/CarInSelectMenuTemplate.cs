namespace Kerbstorm;

/// <summary>The car on show while one is picked; it takes a colour.</summary>
public class CarInSelectMenuTemplate : Actor, ISetColor
{
    public List<SetColorForMaskMaterial> SetColorObjects = [];

    public CarInSelectMenuTemplate(CarPreset car)
    {
        // A colour multiplies that of the model, so a car that will get one is built in white.
        var body = car.AvailibleColors.Count > 0 ? new CarBodyModel(car.CarID, car.carSkins[0].skin, new()) : CarBodyModel.Of(car);
        SetColorObjects.Add(Add(body).Attach(new SetColorForMaskMaterial()));
    }

    public void SetColor(CarColorPreset color) { foreach (var part in SetColorObjects) part.SetColor(color); }
}
