namespace Kerbstorm;

/// <summary>After the film: a first car, the starting rewards, and straight on to a race.</summary>
partial class TutorialTimelineController
{
    const int StartingCoins = 500, StartingStars = 3;

    public void CarSelectionSignal()
    {
        TutorialCanvas.Active = ObleraTalk.Active = SkipButton.Active = false;
        endObject.Active = true;
        var view = Template.Find(SelectYourFirstCarMessageEventView.Path)!.Make<SelectYourFirstCarMessageEventView>(selectionCanvas);
        view.Set(FirstCar.Choices());
        view.OnCarSelected = Take;
        view.Active = true;
    }

    void Take(PlayerCarData car)
    {
        FirstCar.Grant(car);
        RaceEnd();
    }

    public void RaceEnd()
    {
        if (RaceSettings.IsTutorial)
        {
            PlayerProfile.ShowSelectedFirstCar = PlayerProfile.ShowObleraWelcomeMessage = false;
            int level = GameData.StreetLevel;
            FirebaseAnalyticController.SendLogEvent("LevelStart", addDuration: true, ("level_id", level), ("level_number", level));
        }
        GiveRewards();
        IntersitialScene.OnCompleted = null;
        IntersitialScene.ShowAd = false;
        GameController.IsRaceAfterTutorial = true;
        RaceTypeSelectionScreen.StartRaceAfterTutorial();
    }

    /// <summary>The coins that the player began with are taken back, to be paid out in the menu.</summary>
    public static void GiveRewards()
    {
        if (RaceSettings.IsTutorial)
        {
            EndGameResult.EquipNewPlayer();
            AnalyticController.GAProgressionEventLevelCompleted(0, RaceSettings.selectedRegime.regimeName, 0);
        }
        PlayerProfile.MemoryCoin = 0;
        PlayerProfile.Coin = 0;
        PlayerProfile.CoinDouble = false;
        PlayerProfile.LastPlayedRegimeId = GameData.StreetRegimeId;
        PlayerProfile.IsFirstOpenGame = false;
        RaceSettings.IsTutorial = false;
        PlayerProfile.SaveEndGameRewardData(new() { starCount = StartingStars, coinAmount = StartingCoins });
    }
}
