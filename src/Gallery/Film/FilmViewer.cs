namespace Kerbstorm;

/// <summary>Somebody who watches the film and does what it asks, by keys: for pages and tests.</summary>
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
            if (Answer is { } key)
                Keyboard.Press(key);
            yield return Wait.Real(.2f);
        }
    }
}
