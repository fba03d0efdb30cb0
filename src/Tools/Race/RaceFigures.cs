using System.Text;

namespace Tools;

/// <summary>What one race or many come to. Its properties are the fields of <c>--json</c>; counts are sums over all races.</summary>
sealed class RaceFigures(List<RaceRecord> races)
{
    public const string Player = "Player";

    readonly List<RaceRecord.Entry> entries = [.. races.SelectMany(race => race.Order)];

    public int Races => races.Count;
    /// <summary>Of the first race.</summary>
    public List<RaceRecord.Entry> Order => races[0].Order;
    public int Cars => entries.Count;
    public int Finished => entries.Count(car => car.Finished);
    public int Eliminated => entries.Count(car => car.Eliminated);
    public int Resets => entries.Sum(car => car.Resets);
    public double ResetsPerCarAndRace => Round((double)Resets / Cars);
    public double ContactsPerRace => ContactsOf(races);
    public double WallContactsPerRace => Round((double)entries.Sum(car => car.WallContacts) / Races);
    public int CarsOutsideWalls => entries.Count(car => car.WasOutsideWalls);
    public int CarsNotFinite => entries.Count(car => car.WasNotFinite);
    public int Errors => races.Sum(race => race.Errors);
    /// <summary>Races to look at again, each as the options that run it alone.</summary>
    public List<string> Troubled => [.. races.Where(IsTroubled).Select(race => $"--races 1 --track {race.Track} --seed {race.Seed}")];

    /// <summary>The front of the grid first.</summary>
    public List<int> WinsByGridPlace => [.. Enumerable.Range(1, Order.Count).Select(grid => races.Count(race => race.Order[0].Grid == grid))];
    public double PlayerMeanPlace => MeanPlaceByDriver[Player];
    public SortedDictionary<string, double> MeanPlaceByDriver => By(entries, car => car.Driver, cars => Round(cars.Average(car => car.Place)));
    /// <summary>From the winner to the last who finished.</summary>
    public double MeanSecondsFirstToLast => GapOf(races);
    public SortedDictionary<string, TrackFigures> Tracks => By(races, race => race.Track, on => new TrackFigures(
        on.Count, Round(on.Average(race => race.Order[0].BestLap)), GapOf(on), ContactsOf(on), Round(on.Average(race => race.Order.Sum(car => car.Resets)))));

    public SortedDictionary<string, int> BoosterUses => ByBooster(uses => uses.Count);
    /// <summary>Uses that hit at least one other car.</summary>
    public SortedDictionary<string, int> BoosterHits => ByBooster(uses => uses.Count(use => use.Hit));
    /// <summary>By its user, on average, in the five seconds after a use.</summary>
    public SortedDictionary<string, double> PlacesGained => ByBooster(uses => Round(uses.Average(use => use.PlacesGained)));
    public SortedDictionary<string, double> MetresGained => ByBooster(uses => Round(uses.Average(use => use.MetresGained) ?? 0));

    public double SimulatedSecondsPerSecond => Round(races.Sum(race => race.Costs.SimulatedSeconds) / races.Sum(race => race.Costs.RealSeconds));
    /// <summary>All that is allocated while the race is in full swing, what boosters and crashes need included.</summary>
    public double AllocatedBytesPerStep =>
        Round(races.Sum(race => race.Costs.SteadyBytes) / Math.Max(races.Sum(race => race.Costs.SteadySeconds) / Time.Step, 1));
    public double PercentOfFramesThatAllocate =>
        Round(100.0 * races.Sum(race => race.Costs.AllocatingFrames) / Math.Max(races.Sum(race => race.Costs.SteadyFrames), 1));

    public sealed record TrackFigures(int Races, double BestLap, double SecondsFirstToLast, double ContactsPerRace, double ResetsPerRace);

    static bool IsTroubled(RaceRecord race) =>
        race.Errors > 0 || race.Order.Exists(car => car.WasOutsideWalls || car.WasNotFinite || !(car.Finished || car.Eliminated));

    /// <summary>Both cars feel a contact; it counts once.</summary>
    static double ContactsOf(List<RaceRecord> some) => Round(some.Average(race => race.Order.Sum(car => car.CarContacts) / 2.0));
    static double GapOf(List<RaceRecord> some) =>
        Round(some.Average(race => (race.Order.FindLast(car => car.Finished) ?? race.Order[0]).Time - race.Order[0].Time));

    SortedDictionary<string, T> ByBooster<T>(Func<List<RaceRecord.Use>, T> figure) => By(races.SelectMany(race => race.Uses), use => use.Booster, figure);

    static SortedDictionary<string, TFigure> By<T, TFigure>(IEnumerable<T> things, Func<T, string> key, Func<List<T>, TFigure> figure) =>
        new(things.GroupBy(key).ToDictionary(group => group.Key, group => figure([.. group])));

    static double Round(double value) => Math.Round(value, 2);

    public string Describe()
    {
        var text = new StringBuilder();
        if (races is [var race])
            DescribeOne(race, text);
        else
            DescribeMany(text);
        if (BoosterUses.Count > 0)
            text.AppendLine("\nbooster        uses   hits  places  metres");
        foreach (var (id, uses) in BoosterUses)
            text.AppendLine($"{id,-12} {uses,6} {BoosterHits[id],6} {PlacesGained[id],7:F2} {MetresGained[id],7:F1}");
        text.AppendLine($"\n{Finished} of {Cars} cars finished, {Eliminated} were put out, "
            + $"{CarsOutsideWalls} left the walls, {CarsNotFinite} had numbers that are not finite; {Errors} errors");
        text.AppendLine($"{ResetsPerCarAndRace} resets a car and race; {ContactsPerRace} contacts and {WallContactsPerRace} with walls a race");
        foreach (var again in Troubled)
            text.AppendLine($"trouble: {again}");
        return $"{text}{SimulatedSecondsPerSecond:F0} simulated seconds a second; "
            + $"{AllocatedBytesPerStep} bytes a step, in {PercentOfFramesThatAllocate} % of the frames";
    }

    static void DescribeOne(RaceRecord race, StringBuilder text)
    {
        text.AppendLine($"{race.Track}, layout {race.Layout}, {race.Weather.ToLowerInvariant()}, league {race.League}, seed {race.Seed}\n");
        text.AppendLine("place  name              driver  car   level  grid     time  best lap  resets");
        foreach (var car in race.Order)
        {
            string time = car.Finished ? $"{car.Time:F2}" : car.Eliminated ? "out" : "stuck";
            text.AppendLine($"{car.Place,5}  {car.Name,-16}  {car.Driver,-6}  {car.Car,-5} {car.Level,5} {car.Grid,5} "
                + $"{time,8} {car.BestLap,9:F2} {car.Resets,7}");
        }
    }

    void DescribeMany(StringBuilder text)
    {
        text.AppendLine("track          races  best lap  first to last  contacts  resets");
        foreach (var (name, track) in Tracks)
            text.AppendLine($"{name,-14} {track.Races,5} {track.BestLap,9:F2} "
                + $"{track.SecondsFirstToLast,14:F2} {track.ContactsPerRace,9:F1} {track.ResetsPerRace,7:F2}");
        text.AppendLine($"\nwins by grid place: {string.Join(", ", WinsByGridPlace)}");
        text.AppendLine($"mean place: {string.Join(", ", MeanPlaceByDriver.Select(driver => $"{driver.Key} {driver.Value}"))}");
    }
}
