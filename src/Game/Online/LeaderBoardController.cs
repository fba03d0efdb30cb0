using Backend;
using static Kerbstorm.PlayFabLoginController;

namespace Kerbstorm;

/// <summary>The boards on which players compare trophies and earned coins, and the names that opponents borrow from them.</summary>
public sealed class LeaderBoardController : KeptService<LeaderBoardController>
{
    public const string TrophyLeaderboardName = "TrophyLeaderboard", CoinLeaderboardName = "CoinLeaderboard";
    public const string LeaderboardName = "VelquorLeaderBoard", TeamLeaderboardName = "";
    const int Shown = 10, NamesAsked = 100, FewestOnlineRacers = 10, MostTrophies = 10000;
    const float SecondsToReadAgain = 4;

    static List<LeaderboardRacerInfo>? builtIn;

    static LeaderBoardController() => Statics.EmptiedBy(() =>
    {
        builtIn = null;
        onlineleaderboardRacerInfos = [];
        OnUpdatedLeaderboard = null;
        TopTenTrophyLeaderBoardEntries = NearestTrophyLeaderBoardEntries = TopTenCoinLeaderBoardEntries = NearestCoinLeaderBoardEntris = [];
        CoinTopTenDictionary.Clear();
        CoinNearestDictionary.Clear();
    });

    public static IReadOnlyList<LeaderboardEntry> TopTenTrophyLeaderBoardEntries { get; private set; } = [];
    public static IReadOnlyList<LeaderboardEntry> NearestTrophyLeaderBoardEntries { get; private set; } = [];
    public static IReadOnlyList<LeaderboardEntry> TopTenCoinLeaderBoardEntries { get; private set; } = [];
    public static IReadOnlyList<LeaderboardEntry> NearestCoinLeaderBoardEntris { get; private set; } = [];

    /// <summary>The trophies of those on the coin lists. They arrive after the lists.</summary>
    public static Dictionary<LeaderboardEntry, int> CoinTopTenDictionary { get; } = [];
    public static Dictionary<LeaderboardEntry, int> CoinNearestDictionary { get; } = [];

    /// <summary>One of the four lists was replaced.</summary>
    public static event Action? OnUpdatedLeaderboard;

    public static List<LeaderboardRacerInfo> defaultleaderboardRacerInfos => builtIn ??=
        GameData.BuiltInRacers.DefaultRacers.ConvertAll(racer => new LeaderboardRacerInfo(racer.racerName, racer.flag, GetPlayerTrophyRandom));

    public static List<LeaderboardRacerInfo> onlineleaderboardRacerInfos { get; private set; } = [];

    /// <summary>Always more than a race has opponents: the player's neighbours on the trophy board, or the built-in racers.</summary>
    public static List<LeaderboardRacerInfo> tenThousundOpponents => KnowsEnoughRacers ? onlineleaderboardRacerInfos : defaultleaderboardRacerInfos;

    static bool KnowsEnoughRacers => onlineleaderboardRacerInfos.Count >= FewestOnlineRacers;

    /// <summary>Near the player's own.</summary>
    public static int GetPlayerTrophyRandom => Math.Clamp(Preferences.Int(World.StreetTrophies) + Dice.Roll(-50, 49), 0, MostTrophies);

    public static void SetRandomRealPlayerNames() => ReadAround(TrophyLeaderboardName, NamesAsked, entries => onlineleaderboardRacerInfos =
    [
        .. entries.Where(entry => !string.IsNullOrEmpty(entry.DisplayName) && entry.PlayerId != UniqePlayfabId)
            .Select(entry => new LeaderboardRacerInfo(GameData.GetDisplayName(entry.DisplayName)!, FlagOf(entry.Profile), entry.Value)),
    ]);

    public static void InitLeaderboards()
    {
        RequestForTopTrophyLeaderBoardCoin();
        RequestForNearestTrophyLeaderboard();
        RequestForTopTenCoinLeaderboard();
        RequestForNearestCoinLeaderboard();
    }

    public static void RequestForTopTrophyLeaderBoardCoin()
    {
        if (!KnowsEnoughRacers)
            SetRandomRealPlayerNames();
        ReadTop(TrophyLeaderboardName, entries =>
        {
            TopTenTrophyLeaderBoardEntries = entries;
            OnUpdatedLeaderboard?.Invoke();
        });
    }

    public static void RequestForNearestTrophyLeaderboard() => ReadAround(TrophyLeaderboardName, Shown, entries =>
    {
        NearestTrophyLeaderBoardEntries = entries;
        OnUpdatedLeaderboard?.Invoke();
    });

    public static void RequestForTopTenCoinLeaderboard() => ReadTop(CoinLeaderboardName, entries =>
    {
        TopTenCoinLeaderBoardEntries = entries;
        ReadTrophies(entries, CoinTopTenDictionary);
        OnUpdatedLeaderboard?.Invoke();
    });

    public static void RequestForNearestCoinLeaderboard() => ReadAround(CoinLeaderboardName, Shown, entries =>
    {
        NearestCoinLeaderBoardEntris = entries;
        if (entries.FirstOrDefault(entry => entry.PlayerId == UniqePlayfabId) is { } own)
            PlayerProfile.EarnedCoin = own.Value;
        ReadTrophies(entries, CoinNearestDictionary);
        OnUpdatedLeaderboard?.Invoke();
    });

    public static void GetTournamentstatistic(string statisticName, Action<Leaderboard> Succesfull, Action<CallError> OnFailed) =>
        Connection.ReadLeaderboard(statisticName, 1, 1, null, ProfileParts.None, Succesfull, OnFailed);

    static void ReadTop(string board, Action<IReadOnlyList<LeaderboardEntry>> done) =>
        PlayFabLoginController.Client?.ReadLeaderboard(board, 0, Shown, null, PlayerProfileViewConstraints, answer => done(answer.Entries), LogError);

    static void ReadAround(string board, int count, Action<IReadOnlyList<LeaderboardEntry>> done) =>
        PlayFabLoginController.Client?.ReadLeaderboardAround(board, count, null, PlayerProfileViewConstraints, answer => done(answer.Entries), LogError);

    /// <summary>Who has none that can be read counts with 0.</summary>
    internal static void ReadTrophies(IEnumerable<LeaderboardEntry> entries, Dictionary<LeaderboardEntry, int> trophies)
    {
        trophies.Clear();
        foreach (var entry in entries)
            Connection.ReadUserData(entry.PlayerId, [World.StreetTrophies],
                data => trophies[entry] = Count(data.GetValueOrDefault(World.StreetTrophies)),
                error =>
                {
                    LogError(error);
                    trophies[entry] = 0;
                });

        static int Count(string? text) => int.TryParse(PersitentDataTypeName.GetRealValue(text), out int count) ? count : 0;
    }

    public static void SendDataToTrophyLeaderboard(int trophValue)
    {
        if (!IsPlayfabLogged())
            return;
        Connection.PostStatistics([new(TrophyLeaderboardName, trophValue)], () => Instance.After(SecondsToReadAgain, () =>
        {
            RequestForNearestTrophyLeaderboard();
            RequestForTopTrophyLeaderBoardCoin();
        }), LogError);
    }

    /// <param name="coinLeaderBoard">Is added to what the board holds.</param>
    public static void SendDataToCoinLeaderboard(int coinLeaderBoard, Action? succesfull = null, Action? failed = null)
    {
        if (!IsPlayfabLogged())
        {
            failed?.Invoke();
            return;
        }
        Connection.PostStatistics([new(CoinLeaderboardName, coinLeaderBoard)], () =>
        {
            succesfull?.Invoke();
            Instance.After(SecondsToReadAgain, () =>
            {
                RequestForNearestCoinLeaderboard();
                RequestForTopTenCoinLeaderboard();
            });
        }, error =>
        {
            LogError(error);
            failed?.Invoke();
        });
    }

    /// <param name="nothingPosted">The board holds nothing to take back. Without this callback that counts as a failure.</param>
    public static void ResetPlayerCoinLearderBoard(Action succesull, Action failed, Action? nothingPosted = null) =>
        Connection.ReadStatistics([CoinLeaderboardName], posted =>
        {
            if (posted.Count == 0)
                (nothingPosted ?? failed)();
            else
                SendDataToCoinLeaderboard(-posted[0].Value, succesull, failed);
        }, error =>
        {
            LogError(error);
            failed();
        });

    public static void OnListGroupOfPlayerIn(List<Membership> groups)
    {
        if (groups.Count > 0)
            Connection.PostStatistics([new("VelquorTeamsLeaderboard", 100)], null, LogError);
    }
}
