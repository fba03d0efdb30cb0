namespace Kerbstorm;

/// <summary>The game mentions these facts, but they are too small for the record: they would push out those that matter.</summary>
public static partial class AnalyticController
{
    public static void SendTrackName(string trackName) { }
    public static void SendPolePosition(int polePosition) { }
    public static void RaceGuiEvent(string eventName) { }
    public static void RaceGuiEvent(string param1, string param2) { }
    public static void RaceGuiEvent(string param1, int param2) { }
    public static void SendRaceResultStartPosition(int startPosition) { }
    public static void SendTurboStart(bool withTurboStart) { }
    public static void SendTutorialStart(string tutorialName) { }
    public static void SendTutorialFinish(string tutorialName) { }
    public static void LoginExit(float passingSeconds) { }
    public static void SessionStartWallet(string parameterName, int value) { }
    public static void ShowIntersitialAd(int completedRaceCount) { }
    public static void SendGaineXp(int gainedXp) { }
    public static void OnPopupClick(string param1, string param2) { }
    public static void OnOpenedPopup(string param1, string param2) { }
    public static void OnClosedPopup(string param1, string param2) { }
    public static void InRaceAbandon(string reason) { }
}
