namespace Kerbstorm;

/// <summary>How an elimination race ended.</summary>
public class EliminationEndGameResult : Element
{
    static EliminationEndGameResult() => Statics.EmptiedBy(() => resultPoll = 0);

    /// <summary>The place of the player.</summary>
    public static int resultPoll;

    public void EliminationFinished(bool playerWon) { }
}
