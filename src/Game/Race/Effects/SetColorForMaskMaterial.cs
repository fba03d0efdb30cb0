namespace Kerbstorm;

/// <summary>Paints the one model it sits on, however many share its mesh.</summary>
public class SetColorForMaskMaterial : Component
{
    public void SetColor(CarColorPreset color)
    {
        var model = (Model)Object;
        model.Gloss = color.Smoothness;
        if (model is CarBodyModel body)
            body.Paint(color.Color);
        else
            model.Colour = Tint.Hex((uint)color.Color);
    }
}
