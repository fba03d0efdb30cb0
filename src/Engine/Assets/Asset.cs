namespace Engine;

/// <summary>What is loaded by path and knows its path.</summary>
public abstract class Asset
{
    public string Path { get; internal set; } = "";
    /// <summary>The last part of its path.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
}
