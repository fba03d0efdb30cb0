namespace Kerbstorm;

/// <summary>Somebody who watches the film and does what it asks, by keys and a flick: for pages and tests.</summary>
public sealed class FilmViewer : Component
{
    /// <summary>Real seconds from a question to its answer.</summary>
    public float Hesitation { get; init; }
    /// <summary>From this step on, nothing is answered.</summary>
    public TutorialSequence? StopsAt { get; init; }

    public static Tutorial Race => TutorialTimelineController.instance.TutorialInstance;

    static Key? Answer => Race switch
    {
        { SwipeLeftUI.IsShown: true } => Key.A,
        { SwipeRightUI.IsShown: true } or { SwipeEvadeUI.IsShown: true } => Key.Right,
        { CurrentSequence: TutorialSequence.Rage or TutorialSequence.RageNotPressed } => Key.R,
        _ => Scenes.Find<FilmButton>() != null ? Key.One : null,
    };

    protected override void OnShown() => Run(Watch());

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Until(() => Answer != null);
            yield return Wait.Real(Hesitation);
            if (Race.CurrentSequence >= StopsAt)
                yield break;
            if (Race.SwipeLeftUI.IsShown)
                FlickLeft();
            else if (Answer is { } key)
                Keyboard.Press(key);
            yield return Wait.Real(.2f);
        }
    }

    /// <summary>Between two frames, as on a slow machine.</summary>
    static void FlickLeft()
    {
        Pointer.MoveTo(Canvas.Size / 2);
        Pointer.Press();
        Pointer.MoveTo(Canvas.Size / 4);
        Pointer.Release();
    }
}
