namespace Kerbstorm;

/// <summary>The guide says what bosses are.</summary>
public class ObleraFirstTimeLeagueOpenedScreen : MessageEvent
{
    public override bool CanShow() => IsPlayScreenOpen;

    public override void ImplementMessage(NotifyPopupController overlay)
    {
        var view = new ObleraBossLeaguesOpenedMessageView();
        view.SetView(GameData.GetObleraBossData(), GameData.GetObleraFirstTimeLeagueOpened());
        overlay.Show(view);
    }
}
