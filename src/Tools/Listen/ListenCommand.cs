namespace Tools;

/// <summary>Renders all that a <see cref="KeenPlayer"/> hears from the first start on.</summary>
static class ListenCommand
{
    public const string Usage =
        "listen [--minutes 60] [--seed 1] [--off music|effects] [--switches NAME=Yes,…] [--out FILE.wav]   the sound of a keen player's first hour;\n"
        + "      tells its loudness, true peak and longest silence, and how much of the driving hums one note; fails at a peak above -1 dB, a silence,\n"
        + "      a wrong loudness, a cue twice at once or in a burst, two pieces of music, or a sound whose switch is off";

    public static int Run(Arguments arguments)
    {
        int seed = (int)arguments.Number("seed", 1);
        float seconds = 60 * arguments.Number("minutes", 60);
        string? off = arguments.OneOf("off", "music", "effects");
        SoundBank.MakeAll().Wait();
        Dice.Seed(seed);
        using var ear = new Ear(arguments.Given("out"), hearsAll: off == null); // first, or what begins with the game would be dropped
        using var machine = new Machine(arguments.Switches, null);
        SettingsProfile.IsGameMusicOpen = off != "music";
        SettingsProfile.IsGameSoundOpen = off != "effects";

        var trail = new Trail(20);
        var doings = new Doings(trail);
        var findings = new Findings(doings, null);
        var player = new KeenPlayer(seed, new(), machine, trail) { AfterFrame = Listen };
        try
        {
            player.ReachHub();
            player.CollectWhatWaits();
            while (true)
            {
                player.ReachHub();
                player.TidyUp();
                player.ReachHub();
                player.Race(doings.RacesStarted);
            }
        }
        catch (OperationCanceledException)
        {
            findings.Add(ear.JudgeSession());
            Console.WriteLine($"{doings.RacesStarted} races. {ear}");
            return findings.First is { } trouble ? Program.Fail($"{trail}\n\n{trouble}\nOn the screen, {Sight.Words}") : 0;
        }

        void Listen()
        {
            doings.WatchScreen();
            findings.Watch();
            findings.Add(ear.ListenToFrame());
            if (findings.First != null || ear.Seconds >= seconds)
                throw new OperationCanceledException();
        }
    }
}
