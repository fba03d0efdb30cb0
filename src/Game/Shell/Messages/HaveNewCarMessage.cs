namespace Kerbstorm;

public class HaveNewCarMessage : MessageEvent
{
    public string carId = "";
    public bool dontShowTutorial;
    /// <summary>Of a car that the player had already, and that is better now. 0: it is new.</summary>
    public int levelBefore;

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<HaveNewCarMessageBox>(HaveNewCarMessageBox.Path);
        view.dontShowTutorial = dontShowTutorial;
        view.SetHaveNewCarMessageBox(carId, levelBefore);
        overlay.Show(view);
    }
}
