namespace Kerbstorm;

public class MissionCompletedMessageEvent : MessageEvent
{
    public List<MissionData> missionDatas = [];

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<MissionCompletedMessageEventPopup>(MissionCompletedMessageEventPopup.Path);
        view.SetMissionCompletedMessageEvent(missionDatas);
        overlay.Show(view);
    }
}
