namespace Kerbstorm;

public static class LevelCoinCurve
{
    public const int PlayerEveryLevelPercentage = 100;
    public const float PlayerLevelMultiplier = 1.5f;
    public const int RaceEveryLevelPercentage = 90;
    public const float RaceLevelMultiplier = 1.2f;
    public const int FirstMoneyAmount = 25;
    public const float RaceLevelCoff = 0.9f;
    public const float PlayerLevelCoff = 1.4f;
    public const float RaceCoinMultiplier = 1.1f;
    public const float RaceCoinConstant = 200;
}
