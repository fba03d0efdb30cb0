namespace Kerbstorm;

static class RaceTestPages
{
    [Pages]
    static void Define()
    {
        Gallery.Add("RaceTest/Race", _ => Open());
        Gallery.Add("RaceTest/Racers", _ => Open().StandartPair());
    }

    static RaceSetupUI Open()
    {
        new MadeUpPlayer().OpenMenu();
        var hub = MenuController.Instance.playScreen;
        hub.SkipTestScreen();
        var screen = hub.raceSetupUi;
        screen.lapCountInputField.Text = "3";
        screen.racerCountInputField.Text = "6";
        screen.UpdateLapCount();
        screen.UpdateRacerCount();
        return screen;
    }
}
