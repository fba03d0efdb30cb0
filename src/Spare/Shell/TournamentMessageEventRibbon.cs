namespace Kerbstorm;

/// <summary>One racer in the list that tells of a new place in the tournament.</summary>
public sealed class TournamentMessageEventRibbon : Element
{
    public readonly PrizeRibbon PrizeRibbon = new();

    readonly BoardRow row = new();
    BoardLine line = new(0, Icons.Race, "", "", 0);
    string score = "", level = "";

    public TournamentMessageEventRibbon()
    {
        Height = BoardRow.Step;
        Add(row.EndWith(PrizeRibbon));
        row.Pressed = () => OnPressedLeaderboardPlayerScoreRibbon?.Invoke(this);
    }

    public Action<TournamentMessageEventRibbon>? OnPressedLeaderboardPlayerScoreRibbon { get; set; }

    public bool IsPlayer => line.IsOwn;

    public void UpdateLeaderboardPlayerScoreRibbon(int rank, string nickName, string scoreText, Picture flag)
    {
        score = scoreText;
        Show(line with { Rank = rank, Name = nickName, Flag = flag, Sign = Icons.Trophy });
    }

    public void SetBackGroundAsPlayer()
    {
        Show(line with { IsOwn = true });
        row.Attach(new Breathing());
    }

    public void SetBackGroundNormal() => Show(line with { IsOwn = false });

    public void AddLevelValue(string text)
    {
        level = text;
        Show(line);
    }

    protected override void OnHidden() => AddLevelValue("");

    void Show(BoardLine next)
    {
        line = next with { Detail = LeaderboardPlayerScoreRibbon.ScoreAndLevel(score, level) };
        row.Show(line, Icons.Trophy);
    }
}
