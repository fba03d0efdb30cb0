namespace Kerbstorm;

/// <summary>Something to tell or give the player in the menu. It is made empty, filled and queued.</summary>
public abstract class MessageEvent
{
    /// <summary>Set by what shows it, once it has ended.</summary>
    public bool completed;

    public bool IsReadyToShow => CanShow();

    /// <summary>Whether it fits what the menu shows just now. Only a boss's invitation asks, to let others go first.</summary>
    public abstract bool CanShow();

    /// <summary>Another message, which does not wait itself, has to come first.</summary>
    public virtual bool Waits => false;

    /// <summary>Opens its view under the overlay, or acts at once. Either way it ends with a hand-back to the overlay.</summary>
    public abstract void ImplementMessage(NotifyPopupController overlay);

    protected static BaseScreen? MenuScreen => Scenes.Find<MenuController>()?.currentBaseScreen;
    protected static bool IsPlayScreenOpen => MenuScreen is PlayScreen;
    protected static bool IsPlayScreenShown => MenuScreen is PlayScreen { IsShown: true };
}
