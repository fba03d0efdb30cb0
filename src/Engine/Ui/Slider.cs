namespace Engine;

/// <summary>A bar that the player sets, without a face.</summary>
public class Slider : Bar
{
    public Slider() => PointerDown = Dragged = Follow;

    /// <summary>The player has moved it. Setting the value from code tells nobody.</summary>
    public Action<float>? Moved { get; set; }

    void Follow()
    {
        float across = Inside(Pointer.Position).X / Area.Width;
        Value = Mirrored ? 1 - across : across;
        Moved?.Invoke(Value);
    }
}
