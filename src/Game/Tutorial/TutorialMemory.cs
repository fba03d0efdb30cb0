namespace Kerbstorm;

/// <summary>
/// Which lesson asks something of a new player now. No rule reads it. What "in the tutorial" can mean elsewhere:
/// <list type="bullet">
/// <item><see cref="RaceSettings.IsTutorial"/>: what is coming, or running, is the scripted first race or the film.</item>
/// <item><see cref="GameController.IsRaceAfterTutorial"/>: it is the free lap after the film, which pays nothing.</item>
/// <item><see cref="FirebaseAbController.ShowsTutorialFilm"/>: new players get the film in place of the scripted race.</item>
/// <item><see cref="CarController.TutorialModeOn"/>, also on the parts of a car and of its track: it plays in the film.</item>
/// <item><see cref="PlayerProfile.IsGameTutorialCompleted"/>: stored at the finish of the first race, or once the film has been left.</item>
/// </list>
/// </summary>
public static class TutorialMemory
{
    public static bool IsGameInTutorial;
    public static string TutorialName = "";
}
