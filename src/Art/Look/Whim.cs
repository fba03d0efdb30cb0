namespace Kerbstorm;

/// <summary>Chance for looks and sounds. They take nothing from the dice, so a race runs the same whether or not somebody watches.</summary>
public static class Whim
{
    public static float Between(float from, float to) => from + (to - from) * Random.Shared.NextSingle();
    public static int Below(int count) => Random.Shared.Next(count);
}
