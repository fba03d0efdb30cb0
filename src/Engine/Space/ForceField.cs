namespace Engine;

/// <summary>A see-through shell of light. Its scale is its half size in metres.</summary>
public sealed class ForceField : Actor
{
    public Vector3 Colour { get; set; } = new(0.25f, 0.80f, 1.0f);
}
