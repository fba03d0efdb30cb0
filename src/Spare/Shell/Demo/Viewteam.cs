namespace Kerbstorm;

/// <summary>The demo list of teams. A row opens a window about its team.</summary>
public sealed class Viewteam : Element
{
    public Viewteam(List<Teams> teams) => Add(new Column { Padding = Space.Edge, Children = [.. teams.Select(RowOf)] });

    public void OpenTeam(Teams team)
    {
        string state = Texts.Find(MainMenuUI.Table, team.typeteam == "close" ? "TeamClosed" : "TeamOpen");
        var window = new Prompt(team.titleteam, team.sloganteam, team.flagteam, Tone.Second);
        window.AddPiece(new Row
        {
            Gap = Space.GapWide,
            Children =
            [
                new Chip(team.membersteam, 44) { Sign = MenuIcons.Team },
                new Chip(Numbers.Write(team.pointsteam), 44) { Sign = Icons.Trophy },
                new Chip(team.countryteam, 44),
            ],
        });
        window.AddPiece(new Label(state) { Style = Style.Heading });
        Add(window);
    }

    BoardFace RowOf(Teams team) => new BoardRow { Pressed = () => OpenTeam(team) }
        .Show(new(0, team.flagteam, team.titleteam, team.membersteam, team.pointsteam), Icons.Trophy);
}
