namespace Kerbstorm;

/// <summary>How a car's picture is coloured: everything coloured on it takes this colour; none leaves it as it is.</summary>
public sealed record SpriteMaterial(SKColor? CarColor = null);
