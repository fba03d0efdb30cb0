namespace Kerbstorm;

/// <summary>One layout of a track scene: its path, grid and things.</summary>
public class TrackType
{
    /// <summary>Places on the grid, the first one in front.</summary>
    public List<Actor> carPositions = [];
    public PositioningSystem positioningSytem = null!;
    public SceneObject trackObjects = null!;
    public Actor cameraStartPoint = null!;
    /// <summary>Holds the fireworks of the finish line.</summary>
    public Actor particleParent = null!;
}
