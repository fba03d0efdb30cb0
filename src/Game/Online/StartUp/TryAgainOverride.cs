namespace Kerbstorm;

/// <summary>The player keeps this device's progress, but the saved copy could not be replaced.</summary>
public sealed class TryAgainOverride : StartPopup
{
    public TryAgainOverride() : base("OverrideFailed", Icons.Sabotage) => AddButton("TryAgain", ButtonKind.Primary, OnPressedTryAgain, Key.Enter);

    public void OnPressedTryAgain() => GoOn(sync => sync.OverrideLocalDatasToPlayfab());
}
