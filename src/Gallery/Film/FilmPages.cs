namespace Kerbstorm;

/// <summary>The moments of the filmed tutorial, and the whole of it.</summary>
static class FilmPages
{
    const float Stride = .04f, LongestFilm = 200;

    static readonly (string Page, TutorialSequence Step)[] moments =
    [
        ("Shockwave", TutorialSequence.Shockwave),
        ("Slick", TutorialSequence.Slick),
        ("Beam", TutorialSequence.Beam),
        ("Mine", TutorialSequence.Mine),
        ("Slam", TutorialSequence.SlamLeft),
        ("Danger", TutorialSequence.ShowMineIndicator),
        ("Evade", TutorialSequence.SlamDropMine2),
        ("Sabotage", TutorialSequence.Sabotage),
        ("Rage", TutorialSequence.Rage),
        ("Explosion", TutorialSequence.Explosion),
    ];

    [Pages]
    static void Define()
    {
        Gallery.Add("Film/Name", _ => Open());
        Gallery.Add("Film/Intro", _ =>
        {
            Begin(new());
            Host.Advance(1.8f);
        });
        foreach (var (page, step) in moments)
            Gallery.Add($"Film/{page}", _ => Watch(new() { StopsAt = step }, () => FilmViewer.Race.CurrentSequence >= step));
        Gallery.Add("Film/Dialogue", _ => Watch(new(), () => Scenes.Find<DialogueSequencer>() != null));
        Gallery.Add("WholeFilm/Watched", _ => Begin(new() { Hesitation = 1.5f }));
    }

    static void Open()
    {
        Session.current!.Switches = new() { ["TutorialFilm"] = "Yes" };
        QuickStart.SignIn();
        QuickStart.LoadMenu();
        PlayUntil(() => Scenes.Current.Name == TutorialScene.Name && LoadingScreenUI.Instance == null);
    }

    static void Begin(FilmViewer viewer)
    {
        Open();
        var question = TutorialTimelineController.instance.nameInputBox;
        question.nameText.Text = "Robin";
        question.ConfirmName();
        Scenes.Current.Attach(viewer);
    }

    static void Watch(FilmViewer viewer, Func<bool> until)
    {
        Begin(viewer);
        PlayUntil(until);
    }

    static void PlayUntil(Func<bool> holds)
    {
        for (float seconds = 0; seconds < LongestFilm && !holds(); seconds += Stride)
            Host.Frame(Stride);
    }
}
