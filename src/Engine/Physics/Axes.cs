namespace Engine;

/// <summary>Directions of the world in which a body may be held: moves along an axis, turns about it.</summary>
[Flags]
public enum Axes
{
    None = 0,
    MoveX = 1, MoveY = 2, MoveZ = 4,
    TurnX = 8, TurnY = 16, TurnZ = 32,
}
