namespace Kerbstorm;

/// <summary>Says which version is running.</summary>
public sealed class VersionText : Label
{
    protected override void OnStarted() => Text = Texts.Fill(Texts.Find(MainMenuUI.Table, "Version"), Device.Version);
}
