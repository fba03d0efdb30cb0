using Backend;
using static Kerbstorm.PlayFabLoginController;
using static Kerbstorm.SignInProperties;

namespace Kerbstorm;

/// <summary>
/// Every sign-in ends in one login at the online service. A platform's account only decides which account that opens:
/// it carries a player from one device to the next.
/// </summary>
public sealed partial class SyncController
{
    /// <summary>There while this device is linked to the game services. It holds a mark, never the code.</summary>
    public const string GoogleSignInAuthCode = "GoogleSigInAuthCode";
    const float SecondsAfterSignOut = 4;

    bool googleSyncWait;

    static PlatformSignIn Platform => PlatformSignIn.Current;

    void SignIn()
    {
        switch (Platform.Kind)
        {
            case PlatformSignIn.Kinds.GameServices:
                SignInAndroid();
                break;
            case PlatformSignIn.Kinds.UserAccount:
                SignIniOS();
                break;
            default:
                SignInEditor();
                break;
        }
    }

    /// <summary>With the id of the device and nothing else.</summary>
    public void SignInEditor() => LogIn(DeviceUniqueIdenttifier);

    void LogIn(string id) => InitialLoginFirstTime(id, WhileAlive<LoginResult>(HandleSuccessfullLogin), WhileAlive<CallError>(HandleFailedLogin));

    public void SignInAndroid()
    {
        if (Preferences.Has(GoogleSignInAuthCode))
        {
            After(googleSyncWait ? SecondsAfterSignOut : 0, OpenLinkedAccount);
            return;
        }
        bool isWanted = !PlayerProfile.IsDenyGoogleId();
        PlayerProfile.DenyGoogleId(true); // asked for in the settings, it is tried once
        if (isWanted && IsPlayfabLogged())
            LinkGameServices();
        else
            SignInEditor();
    }

    void OpenLinkedAccount() => Platform.Authenticate(asksForEmail: false, code =>
    {
        if (code == null)
            Unlinked();
        else
            Connection.LoginPlatform(code, _ => LinkCustomId(DeviceUniqueIdenttifier, Linked, _ => Linked()), _ => Unlinked());
    });

    void LinkGameServices() => Platform.Authenticate(asksForEmail: true, code =>
    {
        if (code == null)
        {
            Unlinked();
            return;
        }
        Connection.LinkPlatform(code, Linked, _ =>
        {
            // It belongs to another account, and this device moves there.
            MarkLinked();
            Platform.SignOut();
            googleSyncWait = true;
            SignInAndroid();
        });
    });

    static void MarkLinked()
    {
        Preferences.Set(GoogleSignInAuthCode, "linked");
        PlayerProfile.DenyGoogleId(true);
    }

    void Linked()
    {
        MarkLinked();
        SignInEditor();
    }

    void Unlinked()
    {
        Preferences.Delete(GoogleSignInAuthCode);
        SignInEditor();
    }

    public void SignIniOS()
    {
        if (!Platform.IsSupported)
        {
            Say("StateText_UnsupportedPlatform");
            SignInWithAppleDeviceId();
            return;
        }
        Platform.Revoked = () =>
        {
            Say("StateText_ErrorSigningIn");
            Preferences.Delete(AppleUserIdKey);
        };
        if (Preferences.Has(AppleUserIdKey))
        {
            Say("StateText_SigningIn");
            LogIn(Preferences.Text(AppleUserIdKey));
        }
        else if (PlayerProfile.IsDenyAppleId())
            SignInWithAppleDeviceId();
        else
            SingInLocalAppleAccount(TakeUser, SignInWithAppleDeviceId);
    }

    public void SignInWithAppleDeviceId()
    {
        DenyUser(true);
        SignInEditor();
    }

    void TakeUser(string user)
    {
        Preferences.Set(AppleUserIdKey, user);
        DenyUser(true);
        if (IsPlayfabLogged())
            LinkCustomId(user, FireLogin, _ => LinkFailed());
        else
            InitialLoginFirstTime(user, result => LinkIOSDevice(() => HandleSuccessfullLogin(result), LinkFailed), HandleFailedLogin);
        Say("StateText_TrySigningInWithYourAppleId");

        void LinkFailed()
        {
            DenyUser(false);
            OpenSyncPopup();
        }
    }

    static void DenyUser(bool denied) => PlayerProfile.DenyAppleId(C.DenyAppleIdEnter, denied);

    public static void SingInLocalAppleAccount(Action<string>? signedIn, Action? failed) => AskForUser(quietly: false, signedIn, failed);
    public static void AttemptQuickLogin(Action<string>? signedIn, Action? failed) => AskForUser(quietly: true, signedIn, failed);

    static void AskForUser(bool quietly, Action<string>? signedIn, Action? failed) => Platform.AskForUser(quietly, user =>
    {
        if (user != null)
            signedIn?.Invoke(user);
        else
            failed?.Invoke();
    });

    public static void CheckAppleUserId(string user, Action? signedIn, Action? notSignedIn) => Platform.CheckUser(user, standing =>
    {
        if (standing != PlatformSignIn.Standing.Other)
            (standing == PlatformSignIn.Standing.Authorized ? signedIn : notSignedIn)?.Invoke();
    });
}
