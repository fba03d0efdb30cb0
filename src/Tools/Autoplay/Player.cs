namespace Tools;

/// <summary>Somebody at a <see cref="Tools.Machine"/>: a pointer, keys, and patience.</summary>
abstract class Player(Machine machine, Trail trail)
{
    protected const float FrameLength = 1 / 30f;

    public required Action AfterFrame { get; init; }

    protected Machine Machine => machine;
    protected Trail Trail => trail;

    protected static bool IsRacing => GameController.InGameScene && !GameController.RaceIsEnded && !GameController.InPause;

    protected void Tap(Key key)
    {
        trail.Note($"key {key}");
        Keyboard.Press(key);
    }

    protected void Wait(float seconds)
    {
        for (int frames = (int)(seconds / FrameLength); frames >= 0; frames--)
            PlayFrame(FrameLength);
    }

    protected void PlayFrame(float seconds)
    {
        machine.PlayFrame(seconds);
        AfterFrame();
    }
}
