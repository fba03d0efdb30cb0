namespace Kerbstorm;

/// <summary>An empty line of text for each car of a race.</summary>
public class RaceSortView : Column
{
    public readonly List<Label> carSortTexts = [];
    public List<CarStatistic> allCarStatictics = [];

    public void InitiliazeRaceCarSortView(List<CarStatistic> cars)
    {
        allCarStatictics = cars;
        carSortTexts.AddRange(cars.Select(_ => Add(new Label())));
    }

    public void HandleChangeCarsRating() => Log.Debug("Updated RaceSort");
}
