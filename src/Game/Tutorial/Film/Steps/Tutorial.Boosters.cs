using static Kerbstorm.LaneType;

namespace Kerbstorm;

/// <summary>The first two scenes: shock wave and oil, then beam and mine.</summary>
partial class Tutorial
{
    const float CloseLanes = 3;

    void WriteFirstScene()
    {
        Write(TutorialSequence.SEQUENCE_1_START, until: 62, () =>
        {
            LineUp(CloseLanes, (Relic, 0, Center), (CarZ, -10, Right), (Discipline, -10, Left), (Selam, -20, Center),
                (ThePlane, -30, Left), (Tank, -30, Right));
            Keep(CarZ, .6f);
            Keep(Discipline, -.4f);
            Keep(Selam, -8);
            Keep(ThePlane, -15);
            Keep(Tank, -16);
            TutorialCamera.Offset = new(5, 9, 18);
            StartCameraOffsetChange(new(10, 12, 8), 2.5f);
            TutorialCamera.Cut(Selam.Actor);
            Say(4);
        });
        Ask(TutorialSequence.Shockwave, until: 78, () =>
        {
            AskFor(ShockwaveButton, "Shockwave_Shield_Click");
            StartCameraOffsetChange(new(21, 35, -23), 1);
            HoldBreath();
        });
        Write(TutorialSequence.Shockwave2, until: 135, () =>
        {
            StartTimescaleChange(1, 3);
            StartFovChange(WideView, 2);
            KnockOut(CarZ, new(7, 7, 3), new(0, 1, -4.4f));
            KnockOut(Discipline, new(-9, 5, 2), new(0, -2.5f, 3));
            Keep(Selam, -13);
            Keep(ThePlane, -34);
            Keep(Tank, -36);
            Say(5);
        });
        Ask(TutorialSequence.Slick, until: 146, () =>
        {
            AskFor(SlickButton, "Slick_Click");
            Boosters(Selam).TutorialShield(false);
            HoldBreath();
        });
        Write(TutorialSequence.Slick2, until: 165, () =>
        {
            StartCameraOffsetChange(new(-2.5f, 15, -15), 2);
            Say(6);
            BreatheOut(DraggingScale);
        });
        Write(TutorialSequence.Slick3, until: 170, () => StartCameraOffsetChange(new(-22, 15, -15), 2));
        Write(TutorialSequence.Slick4, until: 235, () =>
        {
            BreatheOut();
            Say(7, delay: .5f);
        });
        Write(TutorialSequence.Slick5, until: 320, () =>
        {
            StartCameraOffsetChange(new(-22, 25, -15), 2);
            Say(8, delay: .7f);
        });
        Write(TutorialSequence.Slick6, until: () => IsDark, () =>
        {
            StartFadeInOut(0, 1);
            StartCameraOffsetChange(new(-30, 40, 0), 2);
        });
    }

    void WriteSecondScene()
    {
        Write(TutorialSequence.SEQUENCE_2_START, until: 70, () =>
        {
            Selam.SetActiveTutorialSlickEffects(false);
            LineUp(CloseLanes, (Selam, 0, Center), (Relic, -15, Center), (ThePlane, -25, Center),
                (Tank, -35, Right), (Discipline, -35, Left));
            Keep(Selam, 8);
            Keep(ThePlane, -21);
            Keep(Tank, -30);
            Keep(Discipline, -32);
            StartCameraOffsetChange(new(-14, 26, -30), 3);
        });
        Ask(TutorialSequence.Beam, until: 80, () =>
        {
            AskFor(BeamButton, "Teleport_Click");
            HoldBreath();
            TutorialCamera.Companion =
                Boosters(ThePlane).TutorialRocket(FilmProps.Rocket, Selam.Actor, false, default, first: true).Actor;
            Say(9);
        });
        Write(TutorialSequence.Beam2, until: 250, () =>
        {
            Say(10);
            StartCameraOffsetChange(new(-17, 36, -24), 2);
            StartTimescaleChange(1, 2.5f);
            TutorialCamera.Companion = Selam.Actor;
            Stunt(Selam).Drive(StuntDriver.Cruise);
            Keep(ThePlane, -17);
            After(3, () => TutorialCamera.Companion = ThePlane.Actor);
        });
        Ask(TutorialSequence.Mine, until: 260, () =>
        {
            AskFor(MineButton, "Shockmine_Click");
            StartCameraOffsetChange(new(-15, 30, -24), 1);
            TutorialCamera.Companion = ThePlane.Actor;
            HoldBreath(.5f);
        });
        Write(TutorialSequence.Mine2, until: 320, () => BreatheOut(.5f));
        Write(TutorialSequence.Sequence2End, until: () => IsDark, () =>
        {
            StartTimescaleChange(1, 1);
            StartCameraOffsetChange(new(-.5f, 22, -11), .75f);
            StartFadeInOut(0, 1);
        });
    }
}
