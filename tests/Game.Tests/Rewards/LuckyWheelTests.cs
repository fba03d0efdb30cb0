namespace Tests;

public class LuckyWheelTests : MenuTest
{
    static LuckyWheelScreen Wheel => Menu.Screen<LuckyWheelScreen>();
    static Pedal Pedal => Wheel.Below<Pedal>()!;
    static WheelStage Stage => Wheel.Below<WheelStage>()!;

    /// <summary>Everything that a spin can raise.</summary>
    static int[] Belongings =>
    [
        PlayerProfile.Coin,
        PlayerProfile.Diamond,
        PlayerProfile.InstantBoosterCount,
        PlayerProfile.PerfectLaunchBoosterCount,
        GameData.AllPlayerAbilityDatas.Sum(booster => booster.abilityCollected),
        LootProfile.GetAllLoots().Count,
    ];

    [Theory]
    [InlineData(1, 0, 2000)]
    [InlineData(7, 1, 50)]
    [InlineData(10, 2, 3)]
    [InlineData(5, 3, 3)]
    [InlineData(4, 4, 2)]
    [InlineData(6, 5, 1)]
    public void TheSegmentBehindTheCarIsStoredInTheFrameInWhichItIsGiven(int segment, int kind, int amount)
    {
        OpenMenu();
        OpenWheel();
        int[] expected = Belongings;
        expected[kind] += amount;
        SpinTo(segment);
        Assert.Equal(segment != 6, Wheel.IsShown);
        Assert.Equal(segment != 6, IsShown<CollectableGiftMessagePopup>());

        KillAndRestart();
        Assert.Equal(expected, Belongings);
        Assert.False(LuckyWheelProfile.IsSpinOwed);
    }

    [Fact]
    public void SpinsCostMoreEachTimeUntilTheDayIsOver()
    {
        OpenMenu(new() { Diamonds = 29 });
        OpenWheel();
        foreach (string price in (string[])["5", "10"])
        {
            SpinTo(0);
            CloseGift();
            Assert.Equal(price, Wheel.spinButton.Price);
            Press(Wheel.spinButton);
        }
        SpinTo(0);
        CloseGift();
        Press(Wheel.spinButton);
        Await<NeedDiamondPopup>().CloseAtOnce();
        Assert.Equal((14, "15", false), (PlayerProfile.Diamond, Wheel.spinButton.Price, LuckyWheelProfile.IsSpinOwed));

        Clock.Start(LuckyWheelProfile.EndOfDay!.Value.AddSeconds(-2));
        Play(1);
        Assert.False(Pedal.IsShown);
        SpinTo(0);
        Assert.Equal((14, "5"), (PlayerProfile.Diamond, Wheel.spinButton.Price));
    }

    [Theory]
    [InlineData(false, .3f)]
    [InlineData(false, 6)]
    [InlineData(true, -1)]
    [InlineData(true, 3)]
    public void ASpinThatIsCutShortIsOwedOnceAtNoCost(bool isPaid, float secondsOfSpin)
    {
        OpenMenu(prepare: isPaid ? () => LuckyWheelProfile.SetNeededDiamondAmount(5) : null);
        OpenWheel();
        int[] expected = Belongings;
        expected[0] += 500;
        expected[1] -= isPaid ? 5 : 0;
        if (isPaid)
            Press(Wheel.spinButton);
        if (secondsOfSpin > 0)
        {
            Press(Pedal);
            Play(secondsOfSpin);
        }

        KillAndRestart(TimeSpan.FromHours(1));
        Assert.NotEqual("", Menu.playScreen.luckyWheelSign.Text);
        OpenWheel();
        SpinTo(0);
        Assert.Equal(expected, Belongings);
        Assert.Equal(isPaid ? "10" : "5", Wheel.spinButton.Price);
        Assert.Equal("", Menu.playScreen.luckyWheelSign.Text);
    }

    [Fact]
    public void TheSavedCopyBringsBackDayPriceAndOwedSpin()
    {
        OpenMenu(prepare: () => LuckyWheelProfile.SetNeededDiamondAmount(5));
        OpenWheel();
        Press(Wheel.spinButton);
        var endOfDay = LuckyWheelProfile.EndOfDay;
        Play(1);
        foreach (string key in (string[])["LuckyWheelResetTime", "LuckyWheelNeededSpinDiamondAmount", "LuckyWheelSpinOwed"])
            SaveSystem.RemoveJustLocal(key);
        bool isRestored = false;
        PlayfabCloudStorageController.GetAllDatasFromPlayFab(() => isRestored = true);
        PlayUntil(() => isRestored);
        Assert.Equal((endOfDay, 10), (LuckyWheelProfile.EndOfDay, LuckyWheelProfile.GetLuckyWheelData().spinDiamondAmount));
        Assert.True(LuckyWheelProfile.IsSpinOwed);
    }

    [Fact]
    public void TheCarSpinsWhileThePedalIsHeldAndNothingLeadsAwayMeanwhile()
    {
        OpenMenu();
        Device.FrameCap = 144;
        OpenWheel();
        Pointer.MoveTo(Pedal.Place);
        Pointer.Press();
        Play(15);
        Assert.Equal(1, Wheel.spinner.rotationSpeed);

        Pointer.Release();
        Play(4.9f);
        Press(Key.Escape);
        Press(Key.Space);
        Tap(Menu.topHeader.Diamonds);
        Assert.True(Wheel.IsShown && Wheel.spinner.isSpinning);
        PlayUntil(() => !Wheel.spinner.isSpinning, atMost: 5.2f);
        PlayUntil(() => !LuckyWheelProfile.IsSpinOwed);
        Menu.SkipPlayScreen();
        Assert.Equal(144, Device.FrameCap);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void TheBoosterSegmentGivesWhatThereIsRoomForOrElseCoins(int room, int cards)
    {
        new MadeUpPlayer { Boosters = ["turbo_1"] }.Store();
        var turbo = PlayerProfile.GetPlayerAbilityData("turbo_1");
        turbo.abilityCollected = GameData.GetBoosterMaximumCollectableCount() - room;
        PlayerProfile.SavePlayerAbilityData(turbo, false);
        var gift = LuckyWheelScreen.GetRandomBoosterRTPair();
        Assert.Equal((cards, cards == 0), (gift.randomBoosterCardAmounts.Sum(pair => pair.value), gift.coin > 0));
    }

    static void OpenWheel()
    {
        Press(Menu.playScreen.regimeSelect.luckyWheelButton);
        Play(.5f);
    }

    /// <summary>Luck is taken out of it: the car is held over that segment while it runs out.</summary>
    static void SpinTo(int segment)
    {
        PlayUntil(() => CanPress(Pedal));
        Press(Key.Enter);
        Assert.True(Wheel.spinner.isSpinning);
        PlayUntil(() =>
        {
            Stage.Yaw = segment * WheelMeshes.SliceDegrees + 180;
            return !Wheel.spinner.isSpinning;
        });
        PlayUntil(() => !LuckyWheelProfile.IsSpinOwed);
    }

    static void CloseGift()
    {
        Await<CollectableGiftMessagePopup>().OnPressedClaimButton();
        PlayUntil(() => !IsShown<CollectableGiftMessagePopup>());
    }
}
