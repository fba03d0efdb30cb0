namespace Desktop;

/// <summary>
/// How large the scene is drawn before it is stretched over the window: as large as the device manages in time. It
/// follows slowly, and does not try again soon what was too slow.
/// </summary>
sealed class InnerSize
{
    const float Smallest = 0.6f, Step = 0.1f, Usual = 0.75f;
    const float Slow = 1 / 42f, Fast = 1 / 57f; // seconds a frame
    const int Frames = 90;
    const double Patience = 60;

    readonly float largest = OpenGl.IsSoftware ? Usual : 1;
    float time;
    int frames;
    double nextTry;

    public InnerSize() => Scale = largest;

    public float Scale { get; private set; }

    public void Note(float frame)
    {
        time += frame;
        if (++frames < Frames) return;
        float usual = time / frames;
        (time, frames) = (0, 0);
        if (usual > Slow && Scale > Smallest) { Scale = MathF.Max(Smallest, Scale - Step); nextTry = Time.RealNow + Patience; }
        else if (usual < Fast && Scale < largest && Time.RealNow > nextTry) Scale = MathF.Min(largest, Scale + Step);
    }
}
