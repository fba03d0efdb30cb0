namespace Tools;

/// <summary>The longest frames of the race set-up, in the real window.</summary>
static class SetupFigures
{
    const float FrameLength = 1 / 60f;
    const int FramesOfAMove = 40, Switches = 8;

    public static IEnumerable<(string, double)> Measure()
    {
        using var screen = VirtualScreen.WherePossible();
        using var window = new Window(540, 960, "Kerbstorm");
        using var session = Session.Open(null);
        Host.Start();
        new MadeUpPlayer { Level = 6 }.OpenMenu();
        var menu = MenuController.Instance;
        Play(() => { }, frames: 240); // as long as a player looks at the hub
        Play(menu.SetRaceTypeScreen);

        yield return ("setupOpenMs", Play(menu.raceTypeSelectionScreen.OnPressedLeaguesScreen).Below(1));
        var next = menu.raceSetupScreen.leagueSelectionTab.picker.Next.Pressed!;
        yield return ("leagueSwitchMs", Enumerable.Range(0, Switches).Max(_ => Play(next).Below(1)));

        // The press counts towards the first frame.
        FrameTimes Play(Action press, int frames = FramesOfAMove)
        {
            var times = FrameTimes.Of(1, press + (() => window.Frame(FrameLength)));
            for (int i = 1; i < frames; i++)
                times.Time(() => window.Frame(FrameLength));
            return times;
        }
    }
}
