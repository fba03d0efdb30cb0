namespace Kerbstorm;

/// <summary>The bands of one regime, in ascending order without gaps.</summary>
public class GapGrup
{
    public string regimeName = "";
    public List<PosibilityGap> lootPosibilityGap = [];
    public List<PosibilityGap> opponentPosibilityGap = [];
}
