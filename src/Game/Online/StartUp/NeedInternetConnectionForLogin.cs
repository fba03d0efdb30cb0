namespace Kerbstorm;

/// <summary>Without any connection the game cannot go on.</summary>
public sealed class NeedInternetConnectionForLogin : StartPopup
{
    public NeedInternetConnectionForLogin() : base("NeedConnection", Icons.Bolt) => AddButton("TryAgain", ButtonKind.Primary, OnPressedTryAgain, Key.Enter);

    public void OnPressedTryAgain() => GoOn(sync => sync.FireLogin());
}
