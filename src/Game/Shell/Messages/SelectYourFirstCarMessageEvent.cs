namespace Kerbstorm;

public class SelectYourFirstCarMessageEvent : MessageEvent
{
    public List<PlayerCarData> playerCarDatas = [];

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<SelectYourFirstCarMessageEventView>(SelectYourFirstCarMessageEventView.Path);
        playerCarDatas = FirstCar.Choices();
        view.Set(playerCarDatas);
        view.OnCarSelected = car =>
        {
            FirstCar.Grant(car);
            view.Close();
        };
        overlay.Show(view);
    }
}
