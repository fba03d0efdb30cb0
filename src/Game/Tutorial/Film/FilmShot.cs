namespace Kerbstorm;

/// <summary>A slow flight of a camera around something that stands still: the film's first picture, and its last.</summary>
public sealed class FilmShot : Actor
{
    public readonly Camera Camera = new() { FieldOfView = 58 };

    readonly Vector3 from, to;

    /// <param name="from">The eye, seen from the subject: degrees around it from its nose, metres up, metres away.</param>
    /// <param name="to">The same at the end.</param>
    public FilmShot(Actor subject, Vector3 from, Vector3 to)
    {
        this.from = from;
        this.to = to;
        Active = false;
        Children = [subject, Camera];
    }

    public Tween Fly(float seconds) => Tween.Value(this, 0, 1, seconds, Stand).Ease(Ease.InOutSine);

    protected override void OnShown() => Stand(0);

    void Stand(float share)
    {
        var eye = Vector3.Lerp(from, to, share);
        var (across, along) = MathF.SinCos(float.DegreesToRadians(eye.X));
        Camera.LocalPosition = new(across * eye.Z, eye.Y, along * eye.Z);
        Camera.LookAt(Position + Vector3.UnitY * 1.4f);
    }
}
