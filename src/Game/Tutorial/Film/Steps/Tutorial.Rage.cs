using static Kerbstorm.LaneType;

namespace Kerbstorm;

/// <summary>The last scene: sabotage, sleep and rage, and the rocket that nobody escapes.</summary>
partial class Tutorial
{
    /// <summary>Early enough for the explosion to be over before the runway bends.</summary>
    const float RocketDistance = 545, RocketLead = 30;
    /// <summary>Metres a second.</summary>
    const float SleepingPace = 19, RagingPace = 44, PassingPace = 50;
    const float NoseToTail = 5.5f;

    bool rocketHitRelic;

    void WriteFourthScene()
    {
        WriteSabotage();
        WriteRage();
        WriteRocket();
    }

    void WriteSabotage()
    {
        Write(TutorialSequence.SEQUENCE_4_START, until: 10, () =>
        {
            LineUp(WaypointCircuit.LaneDistance, (Selam, 0, Right), (ThePlane, -30, Left), (Relic, -40, Right),
                (Tank, -46, Left));
            Keep(Selam, 40);
            Keep(ThePlane, 0);
            Keep(Tank, -28, closing: 4);
            TutorialCamera.Cut(ThePlane.Actor);
            Say(13, delay: 1.8f);
        });
        Write(TutorialSequence.Turbo, until: 100, () =>
        {
            Boosters(ThePlane).TutorialTurbo(true, 2);
            Keep(ThePlane, 16, closing: 4);
        });
        Ask(TutorialSequence.Sabotage, until: 111, () =>
        {
            AskFor(SabotageButton, "Sabotage_Click");
            HoldBreath();
        });
        Write(TutorialSequence.Sabotage2, until: 175, () =>
        {
            StartTimescaleChange(1, 1);
            Keep(ThePlane, -60, closing: 7);
            Keep(Tank, -80);
        });
    }

    void WriteRage()
    {
        Write(TutorialSequence.EmptyRage, until: 345, () =>
        {
            AskFor(RageButton, "Rage_Click");
            Say(15, delay: 2.2f);
            BreatheOut();
            StartRageFill();
            Keep(Selam, 13, closing: 6);
            After(2.5f, () => TutorialCamera.Companion = Selam.Actor);
        });
        Write(TutorialSequence.BeforeSleep, until: 380, () => StartCameraOffsetChange(new(24, 19, -26), 1));
        Write(TutorialSequence.Sleep, until: 395, () =>
        {
            Boosters(Selam).TutorialSleep(true, Relic);
            Stunt(Relic).Drive(SleepingPace);
            Stunt(Selam).Drive(StuntDriver.Cruise - 3);
            CompleteAndActivateRageButton();
            Say(16);
        });
        Ask(TutorialSequence.Rage, until: 406, secondsToStop: .1f, begin: () =>
        {
            RageButtonFinger.Active = true;
            Boosters(Relic).TutorialSabotage(Driver(ThePlane), false);
            HoldBreath();
        });
        Write(TutorialSequence.Rage2, until: 500, () =>
        {
            StartCameraOffsetChange(new(-9, 9, -17), 1);
            Say(17);
            BreatheOut();
            Stunt(Relic).Drive(RagingPace);
        }, RamSelam);
        Write(TutorialSequence.Rage3, until: RocketDistance, () => StartCameraOffsetChange(new(-18, 20, -6), 2), RamSelam);
    }

    void RamSelam()
    {
        if (!IsAboutToHit(Selam, NoseToTail))
            return;
        Ram(Selam, new(2.5f, 8, 27), new(-3, 2, -3));
        TutorialCamera.SetCameraShake(.3f, .05f);
        Add(new LooseBumper(Selam.Actor.Position, Vector3.UnitZ * RagingPace));
        Say(18, delay: .5f);
        StartTimescaleChange(.3f, .2f);
        After(1.3f, () => StartTimescaleChange(1, 1)).RealTime();
    }

    void WriteRocket()
    {
        Write(TutorialSequence.Rocket, until: RocketDistance + 25, () =>
        {
            StartCameraOffsetChange(new(20, 30, 30), 2);
            Boosters(Relic).TutorialRage(false);
            RageSFX.Stop();
            Say(19, delay: .5f);
            Driver(Relic).assignedLaneType = Center;
            FireAtRelic();
        });
        Write(TutorialSequence.RocketSlowMotion, until: () => rocketHitRelic || HasWaitedEnough, () =>
        {
            StartTimescaleChange(.5f, 1);
            BringBack(ThePlane, -30, Left);
            BringBack(Tank, -28, Right);
        });
        Write(TutorialSequence.Explosion, until: () => RealSecondsInStep > 3.5f, Explode);
        Write(TutorialSequence.Explosion2, until: () => RealSecondsInStep > FadeInOutDuration, () =>
        {
            StartFadeInOut(0, 1);
            Say(21, delay: 2);
        });
    }

    void FireAtRelic()
    {
        var behind = Circuit.GetRoutePosition(StartDistance + Distance - RocketLead) + Vector3.UnitY;
        var rocket = Boosters(Relic).TutorialRocket(FilmProps.Rocket, Relic.Actor, true, behind, first: false);
        rocket.RocketHit += OnRocketHitRelic;
        TutorialCamera.Companion = rocket.Actor;
    }

    /// <summary>Out of sight, to drive past the wreck.</summary>
    void BringBack(CarController car, float metres, LaneType lane)
    {
        Boosters(car).TutorialSlowDown(1);
        PositionCar(car, StartDistance + Distance + metres, lane);
        Stunt(car).TakeOver(PassingPace);
        Stunt(car).Drive(PassingPace);
    }

    public void OnRocketHitRelic(Actor hit)
    {
        if (hit != Relic.Actor)
            return;
        Report(11, "Rocket_Sequence_Ended");
        rocketHitRelic = true;
        MusicAudioSource.Stop();
    }

    void Explode()
    {
        CurrentTutorialStepFreeformEventName = "Rocket_Sequence_Ended";
        StartTimescaleChange(.1f, 1);
        StartCameraOffsetChange(new(11, 7, 13), 2.5f);
        Say(20);
        ExplodingRelic.Position = Relic.Actor.Position;
        ExplodingRelic.Rotation = Relic.Actor.Rotation;
        Relic.Object.Active = NamePlate.Active = false;
        ExplodingRelic.Active = true;
        ExplodingRelic.Run(ExplodingRelic.BallisticExplosion());
        TutorialCamera.FollowTarget = ExplodingRelic;
    }
}
