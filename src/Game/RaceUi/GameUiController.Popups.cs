namespace Kerbstorm;

partial class GameUiController
{
    const string QuitPopupPath = "Popups/GamePlayPopups/QuitGamePopup", NoMoreAdsPath = "Popups/NotifyPopups/NoMoreAdsPopUp";

    public readonly EmptyMessageBox noAdMessageBox = new();
    public readonly Element quitGamePopupParent = new("QuitPopup"), noMoreAdPopupParent = new("NoMoreAdsPopup");

    static void DefinePopups()
    {
        Template.Add(QuitPopupPath, () => new QuitGamePopup());
        Template.Add(EndGameRewardMessageEventView.Path, () => new EndGameRewardMessageEventView());
        Template.Add(NoMoreAdsPath, () => new NoMoreAdPopupView());
    }

    public void ShowNoAddPopup() => noAdMessageBox.Open();

    public void OnPressedStopGame()
    {
        quitGamePopupParent.ToFront();
        GameData.GetObjectFromResources(QuitPopupPath)!.Make(quitGamePopupParent).Active = true;
    }

    /// <summary>The caller shows it.</summary>
    public NoMoreAdPopupView ShowNoMoreAdPopup() => GameData.GetObjectFromResources(NoMoreAdsPath)!.Make<NoMoreAdPopupView>(noMoreAdPopupParent);
}
