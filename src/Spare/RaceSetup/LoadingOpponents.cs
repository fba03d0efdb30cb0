namespace Kerbstorm;

/// <summary>A search for opponents: running dots, and a row for each one that is found.</summary>
public sealed class LoadingOpponents : Plate
{
    const float DotSeconds = .3f;

    static readonly string[] dots = [". ", ". .", ". . ."];

    public readonly Column ribbonParent = new() { Left = 24, Right = 24, Top = 96, Gap = Space.Gap };
    public readonly Label searchingOpponentText = new() { Top = 16, Size = new(120, 60), Style = Style.Title };
    public bool completedOpponentShow;

    float delta;

    public LoadingOpponents() : base(Kerbstorm.Surface.Panel)
    {
        Size = new(560, 540);
        Radius = Kerbstorm.Radius.Panel;
        Children = [searchingOpponentText, ribbonParent];
    }

    protected override void OnFrame()
    {
        delta += Time.Delta;
        if (completedOpponentShow)
            return;
        if (delta < dots.Length * DotSeconds)
            searchingOpponentText.Text = dots[Math.Min((int)(delta / DotSeconds), dots.Length - 1)];
        else
            delta = 0;
    }

    public IEnumerator<Wait> StartSearchingOpponentsCoroutine()
    {
        for (int i = 0; i < RaceSettings.selectedLootInfo.opponentRacers.Count; i++)
        {
            ribbonParent.Add(OpponentRow());
            yield return Time.Delta * Dice.Roll(1, 24);
        }
        yield return 1f;
        completedOpponentShow = true;
    }

    static Plate OpponentRow() => new(Kerbstorm.Surface.Row)
    {
        Left = 0,
        Right = 0,
        Height = 72,
        Components = [new PopIn()],
        Children =
        [
            new Image(Icons.Garage) { Left = 18, Size = new(44, 44) },
            new Label("Interface", "Qualify_RivalFound") { Left = 80, Right = 20, Align = Align.Left, Style = Style.Strong },
        ],
    };
}
