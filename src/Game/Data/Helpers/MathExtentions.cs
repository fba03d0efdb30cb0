namespace Kerbstorm;

public static class MathExtentions
{
    /// <summary>Wraps the value into the range; its upper end is outside.</summary>
    public static int LoopClamp(this int value, int min, int max)
    {
        int length = max - min, place = (value - min) % length;
        return min + (place < 0 ? place + length : place);
    }

    public static float LoopClamp(this float value, float min, float max)
    {
        while (value < min)
            value += max - min;
        while (value >= max)
            value -= max - min;
        return value;
    }

    public static float Abs(this float value) => MathF.Abs(value);
    public static float Clamp(this float value, float min = 0, float max = 1) => value < min ? min : value > max ? max : value;
    public static float AbsClamp(this float value) => MathF.Min(MathF.Abs(value), 1);
    public static float AbsClamp(this float value, float min, float max) => MathF.Abs(value).Clamp(min, max);
    /// <summary>The nearest whole number, an exact half to the even one.</summary>
    public static int ToInt(this float value) => (int)MathF.Round(value);
}
