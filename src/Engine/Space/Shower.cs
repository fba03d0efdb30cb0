namespace Engine;

/// <summary>Rain or snow around the camera for as long as it is shown, whatever the surroundings say. Its opacity is how dense it falls.</summary>
public sealed class Shower : Soft
{
    public bool IsSnow { get; init; }

    protected internal override void Draw(Shot shot)
    {
        if (IsSnow)
            shot.Snow = Opacity;
        else
            shot.Rain = Opacity;
    }
}
