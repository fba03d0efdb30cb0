namespace Kerbstorm;

/// <summary>What an upgrade costs, by the level it starts from.</summary>
public class GarageCardUpgradeCoin : Asset
{
    const int CoinsOfCarUnit = 50;

    public List<GCA> carUpgradeCoins = [];
    public List<GCB> boosterUpgradeCoins = [];

    public int GetCarUpgradCoin(int currentLevel) => carUpgradeCoins.First(row => row.level == currentLevel).coinAmount * CoinsOfCarUnit;
    public int GetBoosterUpgradeCoin(int currentLevel) => boosterUpgradeCoins.First(row => row.level == currentLevel).coinAmount;
}
