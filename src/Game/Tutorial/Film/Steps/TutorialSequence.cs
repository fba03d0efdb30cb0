namespace Kerbstorm;

/// <summary>
/// The steps of the filmed race, in their order. A step that asks for a button is followed by the one that
/// waits for it.
/// </summary>
public enum TutorialSequence
{
    SEQUENCE_1_START,
    Shockwave,
    ShockwaveNotPressed,
    Shockwave2,
    Slick,
    SlickNotPressed,
    Slick2,
    Slick3,
    Slick4,
    Slick5,
    Slick6,

    SEQUENCE_2_START,
    Beam,
    BeamNotPressed,
    Beam2,
    Mine,
    MineNotPressed,
    Mine2,
    Sequence2End,

    SEQUENCE_3_START,
    SlamLeft,
    SlamLeft2,
    SlamRight,
    SlamRight2,
    ShowMineIndicator,
    SlamDropMine,
    SlamDropMine2,
    EvadeMine,
    Sequence3End,

    SEQUENCE_4_START,
    Turbo,
    Sabotage,
    SabotageNotPressed,
    Sabotage2,
    EmptyRage,
    BeforeSleep,
    Sleep,
    Rage,
    RageNotPressed,
    Rage2,
    Rage3,
    Rocket,
    RocketSlowMotion,
    Explosion,
    Explosion2,
}
