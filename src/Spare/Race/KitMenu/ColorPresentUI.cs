namespace Kerbstorm;

/// <summary>One paint to pick.</summary>
public class ColorPresentUI : Pressable
{
    public const float Side = 56;
    static readonly Picture disc = new Painting((canvas, area) => canvas.DrawOval(area, Brush.Fill(SKColors.White)));

    public readonly Image SelectedObject = new(disc) { Size = new(Side + 10), Active = false };
    public readonly Image MainColorImage = new(disc);
    public readonly Image SmoothnessImage = new(disc) { Size = new(Side / 3), Anchor = new(0.35f) };
    public float MaxSmoothness = 0.7f, InSelectScale = 1.2f, InDeselectScale = 0.8f;

    public ColorPresentUI()
    {
        Size = new(Side);
        Children = [SelectedObject, MainColorImage, SmoothnessImage];
    }

    public void Show(CarColorPreset color)
    {
        MainColorImage.Tint = color.Color;
        SmoothnessImage.Opacity = color.Smoothness * MaxSmoothness;
        Active = true;
    }

    public void SetSelected(bool selected)
    {
        SelectedObject.Active = selected;
        Scale = new(selected ? InSelectScale : InDeselectScale);
    }
}
