namespace Kerbstorm;

/// <summary>One row of a list of drift scores.</summary>
public class DriftRatingPlayerUI : Row
{
    public readonly Label PlayerNameText = new() { Literal = true }, ScoreText = new();

    public DriftRatingPlayerUI()
    {
        Gap = Space.Gap;
        Children = [PlayerNameText, ScoreText];
    }

    public void UpdateData(string playerName, int score)
    {
        PlayerNameText.Text = playerName;
        ScoreText.Text = Numbers.Write(score);
    }
}
