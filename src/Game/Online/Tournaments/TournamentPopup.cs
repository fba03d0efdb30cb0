namespace Kerbstorm;

public sealed class TournamentPopup : Popup
{
    public TournamentPopup() => Add(new Panel { Size = new(640, 400), Closed = Close });
}
