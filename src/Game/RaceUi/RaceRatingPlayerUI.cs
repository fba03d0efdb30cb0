namespace Kerbstorm;

/// <summary>One row of the live standings.</summary>
public class RaceRatingPlayerUI : Element
{
    public Label boosterAiTypeText = new();

    public void SetAsRageActive() { }
}
