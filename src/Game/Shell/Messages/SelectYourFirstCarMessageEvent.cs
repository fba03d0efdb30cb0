namespace Kerbstorm;

public class SelectYourFirstCarMessageEvent : MessageEvent
{
    public List<PlayerCarData> playerCarDatas = [];

    public override bool CanShow() => IsPlayScreenOpen;
}
