namespace Engine;

/// <summary>Two solid bodies began to touch in the last step, as seen by one of them.</summary>
/// <param name="Normal">Unit vector from the other toward the receiver.</param>
/// <param name="Impulse">All that pushed the receiver, in newton seconds.</param>
/// <param name="RelativeVelocity">Velocity of the other seen from the receiver, before the hit.</param>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal, Vector3 Impulse, Vector3 RelativeVelocity);
