namespace Kerbstorm;

/// <summary>Reports how far a new player has come in the film.</summary>
public static class TutorialFTUEManager
{
    public static void SendFTUEEvent(int tutorialNB, int tutorialStepNB, string tutorialStepName, bool tutorialEnd)
    {
        FirebaseAnalyticController.TutorialStep(tutorialNB, "First_Race", tutorialStepNB, tutorialStepName, tutorialEnd);
        Log.Debug(tutorialStepName);
    }
}
