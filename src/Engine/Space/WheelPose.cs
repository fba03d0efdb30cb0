namespace Engine;

/// <summary>How one wheel of a model stands and turns. The model's mesh marks its triangles by their part, 1 to 4.</summary>
public struct WheelPose
{
    /// <summary>Its centre while the car rests, in the model's coordinates.</summary>
    public Vector3 Hub;
    /// <summary>Metres above that.</summary>
    public float Lift;
    /// <summary>Degrees; to the right, and forwards.</summary>
    public float Steer, Spin;
}
