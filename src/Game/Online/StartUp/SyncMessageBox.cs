namespace Kerbstorm;

/// <summary>The online service does not answer. At the start the game begins anew; in the menu it waits for the connection.</summary>
public sealed class SyncMessageBox : StartPopup
{
    public const string OfStartScene = "Popups/MenuScenePopups/SyncMessageBox2", OfMenu = "Popups/MenuScenePopups/SyncMessageBox";
    const float LongestCheck = 3;

    public readonly Button syncButton, refreshButton, closeButton;

    bool checkNotCompleted;

    public SyncMessageBox(bool inMenu) : base(inMenu ? "ConnectionLost" : "NoAnswer", Icons.Bolt)
    {
        syncButton = AddButton("StartAgain", ButtonKind.Primary, OnPressedMessageBox, Key.Enter);
        refreshButton = AddButton("TryAgain", ButtonKind.Primary, CheckInternetConnection, Key.Enter);
        closeButton = AddButton("Close", ButtonKind.Second, OnPressedClose, Key.Escape);
        syncButton.Active = !inMenu;
        refreshButton.Active = inMenu;
    }

    public Label syncMessageBox => Message;

    protected override void OnDestroyed() => Time.Scale = 1;

    public void SetStateOfCLoseButton(bool shown) => closeButton.Active = shown;
    public void OnPressedMessageBox() => Scenes.Load(SkipScene.SceneName);
    public void OnPressedClose() => Destroy();
    public static void ListenInternetConnection() => MenuController.Existing?.ListenInternetConnection();

    public void CheckInternetConnection()
    {
        if (checkNotCompleted)
            return;
        checkNotCompleted = true;
        Run(PlayFabLoginController.Probe(LongestCheck, reachable =>
        {
            checkNotCompleted = false;
            if (!reachable)
            {
                refreshButton.Shake(3, .4f, 4);
                return;
            }
            ListenInternetConnection();
            Destroy();
        }));
    }
}
