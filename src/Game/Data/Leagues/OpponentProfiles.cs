namespace Kerbstorm;

/// <summary>How strong opponents are. Each race takes one row of each table.</summary>
public class OpponentProfiles : Asset
{
    public List<OpponentProfile> opponentProfiles = [];

    /// <param name="carTypes">Not used: the league picks its cars itself.</param>
    public List<OP> GetRandomOpponentProfiles(int leagueLevel, int count, List<CarType> carTypes) =>
        [.. Pick(row => row.playerLevel == leagueLevel).Take(count)];

    public List<OP> GetRandomBasicOpponentProfiles(int leagueLevel, int count, List<CarType> carTypes) =>
        Pick(row => row.playerLevel <= leagueLevel);

    List<OP> Pick(Predicate<OP> fits) => opponentProfiles.Select((table, number) =>
    {
        int row = table.opS.FindIndex(fits);
        if (row < 0)
            throw new InvalidOperationException($"Table {number + 1} of {Name} has no row for this league.");
        table.opS[row].opponentProfileName = $"{number + 1} Profile Table {row + 1} Row";
        return GameData.CreateDeepCopy(table.opS[row]);
    }).ShakeElements();
}
