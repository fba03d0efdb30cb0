namespace Kerbstorm;

/// <summary>The first chest.</summary>
partial class TutorialCarSelectMode
{
    const float BeforeHand = .3f;

    /// <summary>Outlasts its step: it holds until the chest is collected.</summary>
    MenuLock? chestLock;
    Sequence? chestStep;

    static StarLoot? TutorialChest =>
        LootProfile.GetAllStarLoot().Find(chest => chest.lootData.ChestType == ChestType.TutorialChest);

    /// <summary>Off the hub it is not: the chest row asks again whenever it comes into view.</summary>
    public static bool IsLootSlotTutorialDue =>
        Hub.lootTab.IsShown
        && TutorialChest != null
        && !PlayerProfile.IsObleraCompletedNotification(GameData.ObleraFreeStarGetChestNotificationId);

    public void StartLootSlotTutorial()
    {
        if (IsLootSlotTutorialDue && chestStep is not { Ended: false })
            chestStep = Run(TeachChest());
    }

    public void OpenLootTutorial()
    {
        var next = Menu.notifyPopup.LootOpenedScreen.nextButton;
        next.Pressed -= NoteClaim;
        next.Pressed += NoteClaim;
        After(1, () => ReportCompleted("OpenChestTutorial"));
    }

    public void ActivateButtons()
    {
        chestLock?.Dispose();
        chestLock = null;
    }

    IEnumerator<Wait> TeachChest()
    {
        var row = Hub.lootTab;
        var slot = row.slots[TutorialChest!.index];
        PlayerProfile.IsMakeRaceTutorialCompleted = true;
        chestLock ??= new(Menu.gamepPlayScreen);
        yield return BeforeHand;
        while (TutorialChest != null && row.IsShown)
        {
            yield return AskForPress(slot.lootButton, "Lesson_Slot");
            if (row.tutorialPopup.Active)
                yield return Run(TeachOpenNow(row.tutorialPopup));
        }
        if (TutorialChest != null)
        {
            ActivateButtons();
            yield break;
        }
        FirebaseAnalyticController.TutorialStep(2, "Chest_Reward", 2, "Chest_Open_Now_Button", isEnd: false);
        Report("Open Now Chest");
        PlayerProfile.IsLootSlotTutorialCompleted = true;
        ReportCompleted("UnlockSlotChest");
    }

    IEnumerator<Wait> TeachOpenNow(OpenStarLootPopup popup)
    {
        Report("Unlock Chest");
        FirebaseAnalyticController.TutorialStep(2, "Chest_Reward", 1, "Chest_Open_Slot_Click", isEnd: false);
        yield return Wait.Until(() => !popup.Active, atMost: BeforeHand);
        if (!popup.Active)
            yield break;
        var button = popup.openWithDiamondButton;
        yield return Run(AwaitPress(button, Add(new TutorialHand { Target = button, Active = true })));
    }

    static void NoteClaim()
    {
        Menu.notifyPopup.LootOpenedScreen.nextButton.Pressed -= NoteClaim;
        Report("Claim Opened Cards");
        PlayerProfile.IsGarageTutorialCompleted = false;
        PlayerProfile.IsMakeRaceTutorialCompleted = false;
        Hub.EvaluateAcceptButton();
    }
}
