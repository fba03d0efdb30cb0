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
        if (Screen != null) return;
        Time.Scale = 1;
        var race = GameController.Standings;
        var gone = GameController.Instance.eliminatedCars;
        // Who went out later stands higher; the director knows the player's place among those who went out together.
        List<CarStatistic> order = [.. race.CarsStatistics.Where(racer => racer != race.PlayerStatistics).OrderBy(gone.Contains).ThenByDescending(gone.IndexOf)];
        order.Insert(Math.Clamp(resultPoll - 1, 0, order.Count), race.PlayerStatistics);
        Screen = Add(new ResultScreen(Hud.Text(playerWon ? "BossEnd_Won" : "BossEnd_Lost"), playerWon, () => order,
            racer => Hud.Text(gone.Contains(racer) ? "Race_Out" : playerWon || racer.IsFinished ? "Result_Winner" : "Result_Racing")));
    }
}
