namespace Kerbstorm;

/// <summary>Keys under which the store remembers a platform's sign-in.</summary>
public static class SignInProperties
{
    public const string AppleUserIdKey = "AppleUserId", GoogleUserIdKey = "GoogleUserId";

    public static string AndroidUserIdKey => Session.DeviceId;
}
