namespace Kerbstorm;

/// <summary>The paint of a car's picture; none leaves it as its skin has it.</summary>
public sealed record SpriteMaterial(SKColor? CarColor = null)
{
    /// <summary>The picture of a skin in this paint.</summary>
    public Picture On(Picture skinSprite) => Assets.Find<Picture>(skinSprite.Path) switch
    {
        CarPicture car => CarColor is { } paint ? car.In(paint) : car,
        _ => skinSprite,
    };
}
