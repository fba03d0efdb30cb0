namespace Kerbstorm;

/// <summary>Spins its object about the downward axis.</summary>
public sealed class RotateGO : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed = 50;

    protected override void OnFrame() => Element.Tilt -= new Vector2(0, speed * Time.Delta);
}
