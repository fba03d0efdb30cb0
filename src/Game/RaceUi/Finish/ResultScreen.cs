namespace Kerbstorm;

/// <summary>The end of a race: first only the verdict over the road, then the list of the racers and the two ways on.</summary>
public class ResultScreen : Element
{
    const float VerdictAlone = 1.4f, RefreshEvery = .25f; // seconds
    const float ListRoom = 640, RowGap = 6, TallestRow = 78;

    public readonly Label verdict;
    public readonly Column list;
    public readonly Button againButton, menuButton;

    readonly bool won;
    readonly Func<List<CarStatistic>> order;
    readonly Func<CarStatistic, string> timeOf;
    readonly Dictionary<CarStatistic, ResultRow> rows = [];
    readonly Element page, heading;
    readonly Veil veil;

    /// <param name="order">The racers, the best first. It and their times are asked again while some are still driving.</param>
    public ResultScreen(string title, bool won, Func<List<CarStatistic>> order, Func<CarStatistic, string> timeOf)
    {
        (this.won, this.order, this.timeOf) = (won, order, timeOf);
        var racers = order();
        float pitch = Math.Min(TallestRow + RowGap, ListRoom / racers.Count), panelHeight = pitch * racers.Count + 84;
        float top = 400 + (ListRoom - pitch * racers.Count) / 3;
        foreach (var racer in racers) rows[racer] = new ResultRow(racer, pitch - RowGap);
        Children =
        [
            veil = new Veil { Darkness = 0 },
            heading = new Element { Top = top - 330, Height = 270, Components = [new PopIn()], Children =
            [
                new Image(won ? Icons.Trophy : Icons.Race) { Top = 0, Size = new(140, 140) },
                verdict = new Lettering(title, Style.Hero) { Bottom = 0, Left = 40, Right = 40, Height = 110, Colour = won ? Tone.Action : Tone.Text },
            ]},
            page = new Element { Active = false, Children =
            [
                new Panel(RaceSettings.selectedLootInfo.CurrentTrack!.key.m_TrackName.ToUpperInvariant())
                {
                    Top = top, Left = Space.Edge, Right = Space.Edge, Height = panelHeight,
                    Children = [list = new Column { Top = 60, Left = 16, Right = 16, Gap = RowGap }],
                },
                new Row { Top = top + panelHeight + 24, Left = 30, Right = 30, Gap = Space.GapWide, Components = [new PopIn()], Children =
                [
                    menuButton = new Button(Hud.Table, "Result_Menu")
                    {
                        Size = new(220, 104), Shortcut = Key.Escape, Pressed = Leaving(() => GameUiController.Instance?.SkipMainMenu()),
                    },
                    againButton = new Button(Hud.Table, "Result_Again")
                    {
                        Width = null, Height = 104, Kind = ButtonKind.Primary, Shortcut = Key.Enter, Pressed = Leaving(LoadingScreenUI.ReloadCurrentScene),
                    },
                ]},
            ]},
        ];
        if (won) Insert(new Confetti(), 1); // behind the list, which stays easy to read
    }

    protected override void OnShown() => Run(Play());

    IEnumerator<Wait> Play()
    {
        if (SettingsProfile.IsGameMusicOpen) Attach(new AudioSource { Group = Sound.Music }).PlayOneShot(SoundBank.Find(won ? "music_win" : "music_lose"));
        if (won) Attach(new AudioSource()).PlayOneShot(SoundBank.Find("cheer"));
        heading.Offset = new(0, 200);
        yield return VerdictAlone;
        Tween.Value(veil, 0, .7f, Motion.PopupIn, darkness => veil.Darkness = darkness);
        yield return heading.SlideTo(default, Motion.PopupIn);
        page.Active = true;
        for (bool isFinal = false; !isFinal;)
        {
            isFinal = order().TrueForAll(racer => racer.IsFinished || GameController.Instance.eliminatedCars.Contains(racer));
            foreach (var (index, racer) in order().Index()) list.Insert(rows[racer], index).Show(index + 1, timeOf(racer));
            yield return RefreshEvery;
        }
    }

    /// <summary>Only one way on is taken, once.</summary>
    Action Leaving(Action leave) => () =>
    {
        againButton.Listening = menuButton.Listening = false;
        leave();
    };
}
