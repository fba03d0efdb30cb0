namespace Kerbstorm;

/// <summary>The boards on which players compare themselves.</summary>
public static partial class LeaderBoardController
{
    const string TrophyBoard = "TrophyLeaderboard";

    public static List<LeaderboardRacerInfo> tenThousundOpponents => GameData.BuiltInRacers.DefaultRacers;

    public static void SendDataToTrophyLeaderboard(int trophies)
    {
        if (PlayFabLoginController.IsPlayfabLogged()) PlayFabLoginController.Client!.PostStatistics([new(TrophyBoard, trophies)]);
    }
}
