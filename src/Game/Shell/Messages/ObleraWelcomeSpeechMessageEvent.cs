namespace Kerbstorm;

public class ObleraWelcomeSpeechMessageEvent : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<ObleraWelcomeMessageEventView>(ObleraWelcomeMessageEventView.Path);
        view.SetObleraWelcomMessageEventView(GameData.GetObleraBossData(), GameData.GetObleraWelcomeSpeech());
        overlay.Show(view);
        PicturesAhead.Make(FirstCar.Choices().Select(FirstCar.PictureOf));
    }
}
