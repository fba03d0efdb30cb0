namespace Kerbstorm;

/// <summary>Paints the one model it sits on, however many share its mesh.</summary>
public class SetColorForMaskMaterial : Component
{
    public void SetColor(CarColorPreset color)
    {
        var model = (Model)Object;
        (model.Colour, model.Gloss) = (Tint.Hex((uint)color.Color), color.Smoothness);
    }
}
