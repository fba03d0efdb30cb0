namespace Kerbstorm;

public class LevelUpMessage : MessageEvent
{
    public string levelMessage = "";
    public bool isLevelDown;

    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = overlay.Make<TextMessageBox>(TextMessageBox.Path);
        view.SetTextMessageBox(levelMessage, isLevelDown);
        overlay.Show(view);
    }
}
