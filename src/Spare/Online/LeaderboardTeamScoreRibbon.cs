namespace Kerbstorm;

/// <summary>A team's place, name and score.</summary>
public sealed class LeaderboardTeamScoreRibbon : Element
{
    readonly BoardRow row = new();

    public LeaderboardTeamScoreRibbon()
    {
        Height = BoardRow.Step;
        Add(row).Pressed = () => OnPressedLeaderboardTeamScoreRibbon?.Invoke(this);
    }

    public Picture flagImage { get; init; } = MenuIcons.Team;
    public Action<LeaderboardTeamScoreRibbon>? OnPressedLeaderboardTeamScoreRibbon { get; set; }

    public void SetLeaderboardTeamScoreRibbon(int position, string teamName, int score) =>
        row.Show(new(position, flagImage, teamName, "", score), Icons.Trophy);
}
