using static Kerbstorm.LaneType;

namespace Kerbstorm;

/// <summary>The third scene: a shove to each side, and a mine to dodge.</summary>
partial class Tutorial
{
    const float WideLanes = 5.5f;
    /// <summary>Between the middles of two cars that are side by side and about to touch.</summary>
    const float ShoulderToShoulder = 2.9f;

    TutorialMine? mineToDodge;

    void WriteThirdScene()
    {
        Write(TutorialSequence.SEQUENCE_3_START, until: 55, () =>
        {
            LineUp(WideLanes, (Relic, 0, Center), (Selam, 14, Left), (ThePlane, 40, Right), (Tank, 100, Center));
            Keep(Selam, .4f);
            Keep(ThePlane, 22);
            Keep(Tank, 47);
            TutorialCamera.Cut(Selam.Actor);
        });
        Write(TutorialSequence.SlamLeft, until: () => swipe < 0, () => AskForSwipe(SwipeLeftUI, "Swipe_Left"));
        Write(TutorialSequence.SlamLeft2, until: 130, () =>
        {
            Leap(SwipeLeftUI, secondsToSpeedUp: .1f);
            Keep(ThePlane, .4f, closing: 14);
            Driver(ThePlane).assignedLaneType = Center;
        }, () => Slam(Selam, side: -1, line: 22, 6, "Swipe_Left"));
        Write(TutorialSequence.SlamRight, until: () => swipe > 0, () =>
        {
            AskForSwipe(SwipeRightUI, "Swipe_Right");
            TutorialCamera.Companion = ThePlane.Actor;
        });
        Write(TutorialSequence.SlamRight2, until: 180, () => Leap(SwipeRightUI, secondsToSpeedUp: .1f),
            () => Slam(ThePlane, side: 1, line: 23, 7, "Swipe_Right"));
        Write(TutorialSequence.ShowMineIndicator, until: 205, () =>
        {
            OffscreenIndicator.Active = true;
            TutorialCamera.Companion = null;
        });
        Write(TutorialSequence.SlamDropMine, until: 236, () =>
        {
            Boosters(Tank).TutorialMine(FilmProps.Mine, CarZ.Actor);
            mineToDodge = Scenes.Find<TutorialMine>();
            TutorialCamera.Companion = mineToDodge!.Actor;
        });
        Write(TutorialSequence.SlamDropMine2, until: () => swipe != 0, () =>
        {
            OffscreenIndicator.Active = false;
            StartTimescaleChange(0, 1);
            SwipeEvadeUI.Active = true;
        });
        Write(TutorialSequence.EvadeMine, until: 345, () =>
        {
            CurrentTutorialStepFreeformEventName = "Swipe_Mine";
            Leap(SwipeEvadeUI, secondsToSpeedUp: 3);
            Say(24, delay: 1.3f);
            Report(8, "Swipe_Mine");
            StartCameraOffsetChange(new(-.5f, 9, -16), 1);
        }, SetOffDodgedMine);
        Write(TutorialSequence.Sequence3End, until: () => IsDark, () =>
        {
            StartFadeInOut(0, 1);
            StartCameraOffsetChange(new(21, 19, 12), 2);
        });
    }

    void AskForSwipe(SwipeSign sign, string stepName)
    {
        CurrentTutorialStepFreeformEventName = stepName;
        StartTimescaleChange(0, 1);
        sign.Active = true;
    }

    /// <summary>To the next lane, the way that the player has just swiped.</summary>
    void Leap(SwipeSign sign, float secondsToSpeedUp)
    {
        sign.Active = false;
        StartTimescaleChange(1, secondsToSpeedUp);
        Driver(Relic).SwitchToNextLane(toRight: swipe > 0);
        Boosters(Relic).strafingWindParticle.Replay();
        Boosters(Relic).Play("lane_change");
    }

    void Slam(CarController car, int side, int line, int eventNumber, string eventName)
    {
        if (!IsAboutToHit(car, ShoulderToShoulder))
            return;
        Ram(car, new(side * 14, 4.5f, 0), new(0, side * 2, -side * 3));
        TutorialCamera.SetCameraShake(.25f, .05f);
        Say(line);
        Report(eventNumber, eventName);
    }

    void SetOffDodgedMine()
    {
        if (mineToDodge.IsAlive() && Relic.Actor.ToLocal(mineToDodge.Actor.Position).Z < 2)
            mineToDodge.GoOff(Relic.Actor.Forward * StuntDriver.Cruise);
    }
}
