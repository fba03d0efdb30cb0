namespace Kerbstorm;

/// <summary>Facts that are too small for the record.</summary>
public static partial class AnalyticController
{
    /// <summary>The latest of them.</summary>
    public static string LastEvent { get; private set; } = "";

    static AnalyticController() => Statics.EmptiedBy(() => LastEvent = "");

    public static void SendTrackName(string trackName) => LastEvent = $"Track:{trackName}";
    public static void SendPolePosition(int pole) => LastEvent = $"Pole:{pole}";
    public static void RaceGuiEvent(string name, string value) => LastEvent = $"{name}:{value}";
    public static void RaceGuiEvent(string name, int value) => LastEvent = $"{name}:{value}";
    public static void SendRaceResultStartPosition(int startPosition) => LastEvent = $"StartPosition:{startPosition}";
    public static void SendTurboStart(bool withTurboStart) => LastEvent = $"TurboStart:{withTurboStart}";
    public static void SendTutorialStart(string tutorialName) => LastEvent = $"TutorialStart:{tutorialName}";
    public static void SendTutorialFinish(string tutorialName) => LastEvent = $"TutorialFinish:{tutorialName}";
    public static void LoginExit(float passingSeconds) => LastEvent = $"LoginExit:{passingSeconds}";
    public static void SessionStartWallet(string parameterName, int value) => LastEvent = $"Wallet:{parameterName}:{value}";
    public static void ShowIntersitialAd(int completedRaceCount) => LastEvent = $"Interstitial:{completedRaceCount}";
    public static void SendGaineXp(int gainedXp) => LastEvent = $"Trophies:{gainedXp}";
    public static void OnPopupClick(string popup, string detail) => LastEvent = $"PopupClick:{popup}:{detail}";
    public static void OnOpenedPopup(string popup, string detail) => LastEvent = $"PopupOpened:{popup}:{detail}";
    public static void OnClosedPopup(string popup, string detail) => LastEvent = $"PopupClosed:{popup}:{detail}";
    public static void InRaceAbandon(string reason) => LastEvent = $"Abandon:{reason}";
}
