namespace Kerbstorm;

/// <summary>The views that only spare code asks for by their paths. Whoever shows it defines them after the game's own.</summary>
public static class SpareTemplates
{
    public static void Define()
    {
        Template.Add(CoinGiftMessageBox.Path, () => new CoinGiftMessageBox());
        Template.Add(TournamentRankUpdateMessageEventPopup.Path, () => new TournamentRankUpdateMessageEventPopup());
        Template.Add("Windows/MessageBox", () => new MessageBox());
        Template.Add(
            "Windows/SoundControllerInUI",
            () => new SceneObject("Window sounds") { Components = [new SoundControllerInUI()] });
    }
}
