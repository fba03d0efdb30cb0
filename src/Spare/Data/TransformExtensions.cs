namespace Kerbstorm;

public static class TransformExtensions
{
    public static void SetAnchoredX(this Element element, float x) => element.Offset = element.Offset with { X = x };
    public static void SetAnchoredY(this Element element, float y) => element.Offset = element.Offset with { Y = y };
}
