namespace Kerbstorm;

/// <summary>Names what happens in the game for the <see cref="EventRecord"/>: facts, races as steps forward, and where money comes from and goes.</summary>
public static partial class AnalyticController
{
    public enum ButtonClickEventType { BaseType, None, Custom, Amplitude, Appflyer, Firebase, GameAnalytics }

    const string GameName = "Kerbstorm";

    static AnalyticController() => Statics.EmptiedBy(() =>
    {
        eventBaseName = GameName;
        baseButtonClickEventType = ButtonClickEventType.Custom;
    });

    /// <summary>Stands before the name of a button. While it is empty, no click is reported.</summary>
    public static string eventBaseName { get; set; } = GameName;
    /// <summary>For buttons that have no type of their own.</summary>
    public static ButtonClickEventType baseButtonClickEventType { get; set; } = ButtonClickEventType.Custom;

    public static void AdClick(string value) => Fact($"guiClick:Ad:{value}");
    public static void AdCompleted(string value) => Fact($"guiClick:AdCompleted:{value}");
    public static void AdCancelled(string value) => Fact($"guiClick:AdCancelled:{value}");
    public static void FirstRaceTutorialEvent(string eventName) => Fact($"Tutorial:FirstRace:{eventName}");
    public static void TutorialMenuEvent(string eventName) => Fact($"Tutorial:Menu:{eventName}");
    public static void UsedWelcomeChest() => Fact("Used:WelcomePop:WELCOME CHEST");
    public static void UsedCar(string leagueName, string carName) => Fact($"Used:Car:{leagueName} {carName}");
    public static void PlayedLeague(string leagueName) => Fact($"Race:{leagueName}");
    public static void OverAllResult(string leagueName, int sort) => Fact($"Race:{leagueName}{sort}");
    public static void RaceResult(string leagueName, int raceSort, int sort) => Fact($"Race:{leagueName}Race{raceSort}Result{sort}");
    public static void LevelChanged(int fromLevel, int toLevel, int reachedMaxLevel) => Fact($"Level:Up:{reachedMaxLevel}:{toLevel}");
    public static void SendPressedDepartureButton() => EventRecord.Add("guiClick:Button:DepartureButton");
    public static void GameOpenedWithNotification(string type, string notificationName) =>
        EventRecord.Add($"openedWithNotification:{type}:{notificationName}");
    public static void LastPauseScreenInGameMenu(string name, DateTime dateTime) => Fact($"LastState:{name}:{Clock.Write(dateTime)}");

    public static void UsedBooster(string leagueName, List<string> boosterNames)
    {
        foreach (var (index, name) in boosterNames.Index())
        {
            Fact($"Used:Booster{index + 1}:{name}");
            EventRecord.Add("Race_Used_Items", ($"Booster{index + 1}Name", name));
        }
    }

    /// <summary>By the name that a button was given. Only one type of them is recorded; the others show in the log.</summary>
    public static void SendButtonClickEvent(string eventName, ButtonClickEventType eventType)
    {
        var type = eventType == ButtonClickEventType.BaseType ? baseButtonClickEventType : eventType;
        if (eventName == "" || eventBaseName == "" || type is ButtonClickEventType.BaseType or ButtonClickEventType.None)
            return;
        if (type == ButtonClickEventType.Amplitude)
            FirebaseAnalyticController.SendLogEvent("Button_Click", ("button_event_name", eventName));
        Log.Debug($"Button Click Event | title: {eventBaseName}:{eventName} eventType: {eventType}");
    }

    public static void GAProgressionEventLevelStart(int level, string raceType) => Race("Start", level, raceType, ("score", 0));
    public static void GAProgressionEventLevelFail(int level, string raceType) => Race("Fail", level, raceType);
    public static void GAProgressionEventLevelCompleted(int level, string raceType, int earnedXp) =>
        Race("Complete", level, raceType, ("score", earnedXp));

    public static void AddResultCoin(int result, int earnedCoin)
    {
        if (result is >= 1 and <= 3)
            Earned("Coin", earnedCoin, "Race", result switch { 1 => "FirstPlace", 2 => "SecondPlace", _ => "ThirdPlace" });
    }

    public static void GaEarnedCoinFromStore(int amount) => Earned("Coin", amount, "Purchase", "Store Coin");
    public static void GaEarnedCoinFromFreeStoreCoin(int instantBooster) => Earned("InstantBooster", instantBooster, "Purchase", "Store InstantBooster");
    public static void GaEarnedCoinFromSponsorCoin(int amount) => Earned("Coin", amount, "Reward", "Sponsor Coin");
    public static void GaEarnedInstantFromShop(int amount) => Earned("InstantBooster", amount, "Reward", "Store Instant Booster");
    public static void WatchAndWinCoin(int amount) => Earned("Coin", amount, "Reward", "Watch And Win Coin");
    public static void WatchAndWinDiamond(int amount) => Earned("Diamond", amount, "Reward", "Watch And Win Diamond");
    public static void DailyRewardsCoin(int amount) => Earned("Coin", amount, "Reward", "Daily Rewards Coin");
    public static void DailyRewardDiamond(int amount) => Earned("Diamond", amount, "Reward", "Daily Rewards Diamonds");
    public static void ProgressCoin(int earnedCoin) => Earned("Coin", earnedCoin, "Reward", "Progress Coin");
    public static void ProgressDiamond(int earnedDiamond) => Earned("Diamond", earnedDiamond, "Reward", "Progress Diamond");
    public static void TournamentCoin(int earnedCoin) => Earned("Coin", earnedCoin, "Reward", "Tournament Coin");
    public static void TournamentDiamond(int earnedDiamond) => Earned("Diamond", earnedDiamond, "Reward", "Tournament Diamond");
    public static void ChestCoin(ChestType chestType, int earnedCoin) => Earned("Coin", earnedCoin, "Chest", $"{chestType}");
    public static void ChestDiamond(int earnedDiamond, ChestType chestType) => Earned("Diamond", earnedDiamond, "Chest", $"{chestType}");
    public static void MissionEarnedDiamond(int earnedCoin, string missionName) => Earned("Diamond", earnedCoin, "Mission", missionName);
    public static void StoreDiamond(int earnedDiamond) => Earned("Diamond", earnedDiamond, "Purchase", "Store Diamond");

    public static void SpentCoinForUpgradeCarCard(int spentCoinForUpgrade, int toLevel, string carName) =>
        Spent("Coin", spentCoinForUpgrade, "Upgrade", "Car Upgrade");
    public static void SpentCoinForUpgradeBoosterCard(int spentCoinForUpgrade, int toLevel, string boosterName) =>
        Spent("Coin", spentCoinForUpgrade, "Upgrade", "Booster Upgrade");
    public static void SpentCoinForBetStack(int spentCoin) => Spent("Coin", spentCoin, "Race", "Stack");
    public static void SpentCoinForTeamCreatin(int spentCoin) => Spent("Coin", spentCoin, "Team", "Create Fee");
    public static void OpenChestWithDiamond(int spentDiamond, ChestType chestType) => Spent("Diamond", spentDiamond, "Chest", "Chest Open");
    public static void PurchaseChestWithDiamond(int diamondAmount, ChestType chestType) => Spent("Diamond", diamondAmount, "Purchase", $"{chestType}");
    public static void GetSkinWithDiamond(int diamondAmount) => Spent("Diamond", diamondAmount, "Upgrade", "Car Skin");

    static void Fact(string id) => EventRecord.Add(id, ("value", 1));
    static void Race(string step, int level, string raceType, params (string, object)[] score) =>
        EventRecord.Add("Progression", [("step", step), ("level", level), ("race_type", raceType), .. score]);
    static void Earned(string currency, int amount, string itemType, string item) => Money("Source", currency, amount, itemType, item);
    static void Spent(string currency, int amount, string itemType, string item) => Money("Sink", currency, amount, itemType, item);
    static void Money(string flow, string currency, int amount, string itemType, string item) =>
        EventRecord.Add("Resource", ("flow", flow), ("currency", currency), ("amount", amount), ("item_type", itemType), ("item_id", item));
}
