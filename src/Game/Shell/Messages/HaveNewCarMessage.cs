namespace Kerbstorm;

public class HaveNewCarMessage : MessageEvent
{
    public string carId = "";
    public bool dontShowTutorial;
    /// <summary>The car's level before, if the player had it already and it is better now; 0 for a new one.</summary>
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
