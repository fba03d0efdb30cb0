namespace Kerbstorm;

static class FrontDoorPages
{
    [Pages]
    static void Define()
    {
        Gallery.Add("FrontDoor/Race", scene => scene.Add(new RaceSetupUI()));
        Gallery.Add("FrontDoor/Rivals", scene => scene.Add(new RaceSetupUI()).OnPressedSetRacersButton());
        Gallery.Add("FrontDoor/Boosters", scene => scene.Add(new RaceSetupUI()).PickBooster(1));
        Gallery.Add("FrontDoor/HowToPlay", scene => scene.Add(new RaceSetupUI()).ExplainGame());
    }
}
