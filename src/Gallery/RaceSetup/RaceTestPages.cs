namespace Kerbstorm;

static class RaceTestPages
{
    [Pages]
    static void Define()
    {
        Gallery.Add("RaceTest/Race", _ => Open());
        Gallery.Add("RaceTest/Racers", _ =>
        {
            var screen = Open();
            screen.racerCount = 6;
            screen.StandartPair();
        });
    }

    static RaceSetupUI Open()
    {
        new MadeUpPlayer().OpenMenu();
        var hub = MenuController.Instance.playScreen;
        hub.SkipTestScreen();
        return hub.raceSetupUi;
    }
}
