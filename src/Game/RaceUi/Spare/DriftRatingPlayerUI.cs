namespace Kerbstorm;

/// <summary>One row of a list of drift scores.</summary>
public class DriftRatingPlayerUI : Row
{
    public readonly Label PlayerNameText = new() { Literal = true }, ScoreText = new();

    public DriftRatingPlayerUI() => (Gap, Children) = (Space.Gap, [PlayerNameText, ScoreText]);

    public void UpdateData(string playerName, int score) => (PlayerNameText.Text, ScoreText.Text) = (playerName, score.ToString());
}
