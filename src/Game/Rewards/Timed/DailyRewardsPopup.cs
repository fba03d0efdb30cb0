namespace Kerbstorm;

/// <summary>What the calendar does to the hub around it: the settings give way, and the badge is looked at afterwards.</summary>
public sealed class DailyRewardsPopup : Component
{
    protected override void OnShown() => MenuController.Existing?.settingsButton.Active = false;

    protected override void OnHidden()
    {
        MenuController.Existing?.settingsButton.Active = true;
        Scenes.Find<RegimeSelect>()?.EvaluateDailyRewards();
    }
}
