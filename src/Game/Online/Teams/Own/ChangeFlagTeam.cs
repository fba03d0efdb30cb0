namespace Kerbstorm;

/// <summary>A team's flag. Every press is reported at once.</summary>
public sealed class ChangeFlagTeam : FlagChoice
{
    string defaultFlag = "";

    public Action<string>? NotifyNewFlagSelected { get; set; }

    protected override string FlagSoFar => defaultFlag;

    public void SetAndOpemChangeFlagTeam(string flagName, Action<string> chosen)
    {
        defaultFlag = flagName;
        NotifyNewFlagSelected = chosen;
        MenuController.ShowInFront(this);
    }

    protected override void Take(string flag) => NotifyNewFlagSelected?.Invoke(flag);

    protected override void OnHidden()
    {
        Mark(null);
        NotifyNewFlagSelected = null;
    }
}
