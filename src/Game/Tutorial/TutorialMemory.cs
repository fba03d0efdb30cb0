namespace Kerbstorm;

public static class TutorialMemory
{
    public static bool IsGameInTutorial;
    public static string TutorialName = "";
}
