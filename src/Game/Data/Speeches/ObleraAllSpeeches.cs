namespace Kerbstorm;

/// <summary>What Oblera says after a boss race.</summary>
public class ObleraAllSpeeches : Asset
{
    public List<SpechAsset> playerWinObleraSpeechs = [];
    public List<SpechAsset> playerLoseObleraSpeechs = [];
}
