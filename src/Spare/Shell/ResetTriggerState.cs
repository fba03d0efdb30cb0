namespace Kerbstorm;

/// <summary>Clears a named flag when its object, which stands for a state, is shown or hidden.</summary>
public sealed class ResetTriggerState(ISet<string> flags) : Component
{
    public string TriggerName = "";
    public bool ResetOnStateEnter, ResetOnStateExit;

    protected override void OnShown() => ResetIf(ResetOnStateEnter);

    protected override void OnHidden() => ResetIf(ResetOnStateExit);

    void ResetIf(bool isWanted)
    {
        if (isWanted)
            flags.Remove(TriggerName);
    }
}
