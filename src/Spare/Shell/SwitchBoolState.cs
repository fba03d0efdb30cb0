namespace Kerbstorm;

/// <summary>Sets or clears a named flag when its object, which stands for a state, is shown or hidden.</summary>
public sealed class SwitchBoolState(ISet<string> flags) : Component
{
    public string BoolStateName = "";
    public bool NewValue, SwitchOnStateEnter, SwitchOnStateExit;

    protected override void OnShown() => SwitchIf(SwitchOnStateEnter);

    protected override void OnHidden() => SwitchIf(SwitchOnStateExit);

    void SwitchIf(bool isWanted)
    {
        if (!isWanted)
            return;
        if (NewValue)
            flags.Add(BoolStateName);
        else
            flags.Remove(BoolStateName);
    }
}
