namespace Kerbstorm;

public class MissionCompletedMessageEvent : MessageEvent
{
    public List<MissionData> missionDatas = [];

    public override bool CanShow() => IsPlayScreenOpen;
}
