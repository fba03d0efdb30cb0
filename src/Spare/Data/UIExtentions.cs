namespace Kerbstorm;

public static class UIExtentions
{
    public static void SetAlpha(this Image image, float alpha) => image.Tint = image.Tint.WithAlpha((byte)MathF.Round(alpha.Clamp() * 255));
    public static void SetAlpha(this Label label, float alpha) => label.Colour = label.Colour.WithAlpha((byte)MathF.Round(alpha.Clamp() * 255));
}
