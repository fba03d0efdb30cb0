namespace Kerbstorm;

/// <summary>For developers: short cuts that change the player's state.</summary>
partial class TopHeader
{
    const int Fortune = 100000;

    public int levelUpValue = 60, levelDownValue = -30, targetLeagueLevel = 1;

    RegimeSelect Hub => menu.playScreen.regimeSelect;

    public void MakeFullGame()
    {
        PlayerProfile.Coin = Fortune;
        PlayerProfile.Diamond = Fortune;
        foreach (var car in GameData.AllPlayerCarData)
        {
            car.carCollectedAmount = GameData.GetMaximumCollectableAmountOfCarCard(car.CarRarity);
            PlayerProfile.SavePlayerCarData(car, saveToCloud: true);
        }
        foreach (var booster in GameData.AllPlayerAbilityDatas)
        {
            booster.abilityCollected = GameData.GetBoosterMaximumCollectableCount();
            PlayerProfile.SavePlayerAbilityData(booster, saveToCloud: true);
        }
        RegimeProfile.SetRegimeTrophy(GameData.StreetRegimeId, GameData.GetMaxTrophySum(), adFirst: false);
        menu.UpdateGarageButtonMessage();
    }

    public void OnPressedDiamondAdd()
    {
        LuckyWheelProfile.ResetLuckyWheel();
        menu.playScreen.EvaluateLuckyWheel();
    }

    public void GiveStarLoot() => LootProfile.AddStarLoot(targetLeagueLevel);

    public void OnPressedLevelUp()
    {
        LevelXpMessage.adFirst = true;
        QueueTrophies(levelUpValue);
    }

    public void OnPressedLevelDown()
    {
        QueueTrophies(levelDownValue);
        Hub.EvaluateAcceptButton();
    }

    public void OnPressedCoin()
    {
        RemoveQueued<CoinMessage>();
        PlayerProfile.MemoryCoin += 1000;
        PlayerProfile.CoinDouble = false;
        Hub.EvaluateAcceptButton();
    }

    public void OnPressedStar()
    {
        RemoveQueued<StarMessage>();
        PlayerProfile.MemoryStar++;
        Hub.EvaluateAcceptButton();
    }

    public void RaceCompleted() => PlayerProfile.MemoryCompletedRace = 3;

    public void OnPressedReset() => PlayerProfile.ResetPlayerProfile();

    static void QueueTrophies(int gain)
    {
        RemoveQueued<LevelXpMessage>();
        PlayerProfile.LastPlayedRegimeId = GameData.StreetRegimeId;
        PlayerProfile.SetMemoryXpOfRegime(GameData.StreetRegimeId, gain);
    }

    static void RemoveQueued<T>() where T : MessageEvent
    {
        if (NotifyController.messages.Find(message => message is T) is { } queued)
            NotifyController.RemoveInfoMessage(queued);
    }
}
