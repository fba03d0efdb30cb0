namespace Engine;

/// <param name="Ground">The road below its head, where it is mirrored when the road is wet.</param>
/// <param name="Up">Away from the road.</param>
public readonly record struct StreetLamp(Vector3 Head, Vector3 Ground, Vector3 Up)
{
    const float Reach = 30;

    /// <summary>What it gives to a surface.</summary>
    public float LightAt(Vector3 place, Vector3 normal)
    {
        var towards = Head - place;
        float away = towards.Length();
        if (away > Reach)
            return 0;
        float fade = 1 - away / Reach;
        return (0.25f + 0.75f * MathF.Max(0, Vector3.Dot(towards / away, normal))) * fade * fade * 1.9f;
    }
}
