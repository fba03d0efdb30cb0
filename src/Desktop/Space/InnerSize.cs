namespace Desktop;

/// <summary>
/// How large the scene is drawn before it is stretched over the window: as large as the device manages in time. It
/// follows slowly, and does not try again soon what was too slow.
/// </summary>
sealed class InnerSize
{
    const float Smallest = 0.6f, Step = 0.1f, Usual = 0.75f;
    const float Longest = 0.1f; // a frame that loaded something says nothing about the device
    const int Frames = 90;
    const double Patience = 60;

    readonly float largest = OpenGl.IsSoftware ? Usual : 1;
    // Seconds a frame. Where the processor draws, a smaller picture gains little, so it is kept sharp for longer.
    readonly float slow = OpenGl.IsSoftware ? 1 / 24f : 1 / 42f, fast = OpenGl.IsSoftware ? 1 / 34f : 1 / 57f;
    float time;
    int frames;
    double nextTry;

    public InnerSize() => Scale = largest;

    public float Scale { get; private set; }

    public void Note(float frame)
    {
        time += MathF.Min(frame, Longest);
        if (++frames < Frames)
            return;
        float usual = time / frames;
        time = 0;
        frames = 0;
        if (usual > slow && Scale > Smallest)
        {
            Scale = MathF.Max(Smallest, Scale - Step);
            nextTry = Time.RealNow + Patience;
        }
        else if (usual < fast && Scale < largest && Time.RealNow > nextTry)
            Scale = MathF.Min(largest, Scale + Step);
    }
}
