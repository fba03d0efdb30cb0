namespace Kerbstorm;

/// <summary>The places where a sponsor break is counted by the online service.</summary>
public static class PlayfabAddReportConstants
{
    public static readonly PlayfabReportObject
        lootDouble = new("LootDouble", "1Loot"),
        polePositionChange = Both("PolePositionChange"),
        NotEnoughMoneyForRace = Both("NotEnoughMoneyForRace"),
        DoubleGainedCoinFromRace = Both("DoubleGainedCoinFromRace"),
        GetHalfCoinOfBet = Both("GetHalfCoinOfBet"),
        WatchAndRace = Both("WatchAndRace"),
        NotEnoughForSometing = Both("NotEnoughForSometing");

    static PlayfabReportObject Both(string id) => new(id, id);
}
