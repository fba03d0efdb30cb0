namespace Kerbstorm;

/// <summary>How a boss race ended: won, or out.</summary>
public class EliminationEndGameResult : Element
{
    static EliminationEndGameResult() => Statics.EmptiedBy(() => resultPoll = 0);

    /// <summary>The place of the player.</summary>
    public static int resultPoll;

    public ResultScreen? Screen { get; private set; }

    /// <summary>A loss may be reported twice; the first report counts.</summary>
    public void EliminationFinished(bool playerWon)
    {
        if (Screen != null)
            return;
        Time.Scale = 1;
        var race = GameController.Standings;
        // The director knows the player's place among those who go out together.
        List<CarStatistic> order = [.. race.CarsStatistics.Where(racer => racer != race.PlayerStatistics)];
        order.Insert(Math.Clamp(resultPoll - 1, 0, order.Count), race.PlayerStatistics);
        bool isDecided = playerWon || order[0].IsFinished;
        Screen = Add(new ResultScreen(Hud.Text(playerWon ? "BossEnd_Won" : "BossEnd_Lost"), playerWon, () => order, racer => Hud.Text(Fate(racer))));

        string Fate(CarStatistic racer) =>
            isDecided && racer == order[0] ? "Result_Winner"
            : isDecided || GameController.Instance.eliminatedCars.Contains(racer) ? "Race_Out" : "Result_StillIn";
    }
}
