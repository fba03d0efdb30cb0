namespace Kerbstorm;

public class HaveNewCarMessage : MessageEvent
{
    public string carId = "";
    public bool dontShowTutorial;

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<HaveNewCarMessageBox>(HaveNewCarMessageBox.Path);
        view.dontShowTutorial = dontShowTutorial;
        view.SetHaveNewCarMessageBox(carId);
        overlay.Show(view);
    }
}
