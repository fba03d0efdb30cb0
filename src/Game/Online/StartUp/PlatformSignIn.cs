namespace Kerbstorm;

/// <summary>
/// The sign-in of the platform on which the game runs. This is that of a desktop, which has none and says no to
/// everything; a build for a phone puts its own into <see cref="Current"/>.
/// </summary>
public class PlatformSignIn
{
    /// <summary>Game services prove who plays with a one-time code; a user account hands out a lasting id.</summary>
    public enum Kinds { None, GameServices, UserAccount }
    public enum Standing { Authorized, Revoked, NotFound, Failed, Other }

    public static PlatformSignIn Current { get; set; } = new();

    public virtual Kinds Kind => Kinds.None;
    public virtual bool IsSupported => false;

    /// <summary>Called when the player takes the sign-in back in the settings of the platform.</summary>
    public Action? Revoked { get; set; }

    /// <param name="answer">Gets the one-time code; none when the player is not signed in.</param>
    public virtual void Authenticate(bool asksForEmail, Action<string?> answer) => Answers.Post(() => answer(null));
    public virtual void SignOut() { }

    /// <param name="quietly">Without a dialogue.</param>
    /// <param name="answer">Gets the user's id; none when that failed.</param>
    public virtual void AskForUser(bool quietly, Action<string?> answer) => Answers.Post(() => answer(null));
    public virtual void CheckUser(string id, Action<Standing> answer) => Answers.Post(() => answer(Standing.Failed));
}
