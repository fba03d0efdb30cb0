namespace Kerbstorm;

/// <summary>A button for the start scene of platforms that have a user account.</summary>
public sealed class SignInWithAppleVelquor : Element
{
    readonly Button signInButton;

    public SignInWithAppleVelquor() => signInButton = Add(new Button(StartScene.Table, "SignIn") { Pressed = OnPressedSignInButton });

    protected override void OnShown() => signInButton.Active = PlatformSignIn.Current.IsSupported;

    public void OnPressedSignInButton()
    {
        signInButton.Active = false;
        SyncController.SingInLocalAppleAccount(user =>
        {
            Preferences.Set(SignInProperties.AppleUserIdKey, user);
            SyncController.Existing?.FireLogin();
            Active = false;
        }, () => signInButton.Active = true);
    }
}
