namespace Kerbstorm;

/// <summary>The bands of one regime, in ascending order without gaps.</summary>
public class GapGrup
{
    public string regimeName = "";
    public List<PosibilityGap> lootPosibilityGap = [];
    public List<PosibilityGap> opponentPosibilityGap = [];

    public void CreateLootPosibilityGap(int count) => lootPosibilityGap = EmptyBands(count);
    public void CreateOpponentPosibilityGap(int count) => opponentPosibilityGap = EmptyBands(count);

    static List<PosibilityGap> EmptyBands(int count) => [.. Enumerable.Range(0, count).Select(_ => new PosibilityGap())];
}
