namespace Kerbstorm;

public sealed class ObleraBossLeaguesOpenedMessageView : Popup
{
    public ObleraBossLeaguesOpenedMessageView() => Add(new TapToGoOn(Close));

    public void SetView(BossAsset speaker, SpechAsset speech) { }
}
