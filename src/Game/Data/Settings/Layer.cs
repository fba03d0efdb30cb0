namespace Kerbstorm;

/// <summary>Number of a physics layer.</summary>
public struct Layer
{
    public int value;

    public static implicit operator int(Layer layer) => layer.value;
}
