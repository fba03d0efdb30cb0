namespace Kerbstorm;

/// <summary>
/// One of the menu's full screens. It fills the canvas and brings its own ground; the bars lie in front of it. It is closed by
/// being hidden.
/// </summary>
public abstract class BaseScreen : Element
{
    /// <summary>Right after the menu has shown it.</summary>
    public virtual void OpenScreen() { }

    public virtual void CloseScreen() { }

    /// <summary>What the back button of the top bar does, and Escape.</summary>
    public virtual void GoBack() => MenuController.Instance.SkipPlayScreen();
}
