namespace Backend;

public enum TreeEvent
{
    /// <summary>The value as it is, then each change.</summary>
    Value,
    /// <summary>Every child there is, then each new one.</summary>
    ChildAdded,
    ChildRemoved,
}
