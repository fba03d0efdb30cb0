namespace Kerbstorm;

/// <summary>The live standings.</summary>
public class RaceRatingOfPlayersUI : Element
{
    public Dictionary<CarStatistic, RaceRatingPlayerUI> PanelCarStatisticsDict = [];

    public void OnClickedPlayerRatingText(RaceRatingPlayerUI row) { }
    public void SetAsEliminated(CarStatistic racer) { }
}
