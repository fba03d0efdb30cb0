namespace Kerbstorm;

/// <summary>Asks before the game goes on without an account.</summary>
public sealed class AreYouSure : StartPopup
{
    public AreYouSure() : base("AreYouSure", Icons.Key)
    {
        AddButton("TryAgain", ButtonKind.Primary, TryAgain, Key.Enter);
        AddButton("DriveOn", ButtonKind.Second, ContiuneWithoutLogin);
    }

    public void ContiuneWithoutLogin() => GoOn(sync => sync.SkipMenuScene());
    public void TryAgain() => GoOn(sync => sync.FireLogin());
}
