namespace Kerbstorm;

/// <summary>One tab of the team screen.</summary>
public abstract class TeamWindow : Element
{
    protected TeamWindow()
    {
        Top = 72;
        Bottom = 0;
        Width = 680;
        Active = false;
    }

    /// <summary>Shows what holds now. Runs each time the window comes into view.</summary>
    public virtual void Init() { }

    public void SetAsOpened()
    {
        Active = true;
        this.Arrive(new(0, 30), seconds: Motion.Screen);
    }

    public void SetAsClosed() => Active = false;

    protected override void OnShown() => Init();
}
