namespace Kerbstorm;

/// <summary>Switches that change the first hour of the game without a new build. They come from switches.json in the data folder.</summary>
public static class FirebaseAbController
{
    const string Yes = "Yes", No = "No";

    static FirebaseAbController() => Statics.EmptiedBy(() => tutorialShowMessageBoxValue = intersitialValue = getNameInput = playLoginButton = tutorialFilm = null);

    /// <summary>None until a file was read.</summary>
    static string? tutorialShowMessageBoxValue, intersitialValue, getNameInput, playLoginButton, tutorialFilm;

    /// <summary>The first race stops to explain.</summary>
    public static bool ShowTutorialMessageBoxes => tutorialShowMessageBoxValue is null or Yes;
    /// <summary>A new player gets the film instead of the first race.</summary>
    public static bool ShowsTutorialFilm => tutorialFilm == Yes;
    public static bool ShowIntersitialAd => intersitialValue != No;
    /// <summary>The tutorial asks for a name.</summary>
    public static bool GetNameInput => getNameInput != No;
    /// <summary>The settings offer the platform's sign-in.</summary>
    public static bool PlayLoginButton => playLoginButton == Yes;

    /// <summary>At each start. Without the file the switches stay as they are.</summary>
    public static void InitAbTest()
    {
        if (Session.ReadSwitches() is not { } switches)
            return;
        tutorialShowMessageBoxValue = switches.GetValueOrDefault("TutorialMessageBoxShow", Yes);
        intersitialValue = switches.GetValueOrDefault("IntersitialAd", Yes);
        getNameInput = switches.GetValueOrDefault("GetNameInput", Yes);
        playLoginButton = switches.GetValueOrDefault("PlayLoginButton", "");
        tutorialFilm = switches.GetValueOrDefault("TutorialFilm", No);
    }
}
