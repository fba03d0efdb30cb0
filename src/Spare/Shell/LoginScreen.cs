namespace Kerbstorm;

/// <summary>The place for signing in with a platform's account. No tab leads to it: the start of the game signs in.</summary>
public sealed class LoginScreen : BaseScreen
{
    public readonly Button loginWithApple = new("Interface", "Login_Platform") { Size = new(540, 100), Anchor = new(.5f, .66f) };

    public LoginScreen() => Children = [new Field(), new Logo(560) { Anchor = new(.5f, .38f) }, loginWithApple];
}
