namespace Kerbstorm;

partial class NotifyPopupController
{
    public MissionCompletedTutorialMessageEventPopup tutorialMisisonCompetedMessageEventPopup =>
        field ??= Fixed(new MissionCompletedTutorialMessageEventPopup(this));
}
