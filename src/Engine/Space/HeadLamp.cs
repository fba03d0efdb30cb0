namespace Engine;

/// <summary>A cone of light along its forward axis, while the lamps of its surroundings are on.</summary>
public sealed class HeadLamp : Actor
{
    public float Strength { get; set; } = 5.5f;
}
