namespace Kerbstorm;

/// <summary>A window of the <see cref="WindowsController"/>; closed until it is opened.</summary>
public class WindowWithShowHideAnimators : Window
{
    public WindowWithShowHideAnimators() => Active = false;

    public override void Open() => Active = true;
    public override void Close() => Active = false;
}
