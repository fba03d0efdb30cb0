namespace Kerbstorm;

/// <summary>How the car shows what happens to it: on itself, through the camera and on the screen of the race.</summary>
partial class CarAbilityController
{
    const float SleepWaveHeight = 0.2f;

    /// <summary>Lays what is drawn upright on the ground.</summary>
    static readonly Quaternion Flat = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);

    public readonly Particles perkPositiveParticle, perkNegativeParticle;
    public readonly Particles stunParticleForSleep, stunParticleForSlick, stunSabotageParticle;
    public readonly Particles sleepParticle, shockWaveParticle, slickParticle;
    public readonly ShieldBubble shieldParticle;
    public readonly Func<Actor> beamParticle = BoosterLooks.BeamFlash;
    public readonly Particles strafingWindParticle, carHitDebris;
    public readonly BeamBoosterHelper beamBoosterHelper;
    public readonly AbilityCircleDrawer shokcWaveAbilityCircleDrawer, sleepAbilityCircleDrawer;

    readonly Particles dazedParticle, arrivalParticle, oilSpray;
    readonly AudioSource voice;

    public CarAbilityController()
    {
        voice = Attach(new AudioSource());
        meshEffectsController = Attach(new MeshEffectsController());
        turboVisualManager = Attach(new TurboVisualManager());
        perkPositiveParticle = Add(BoosterLooks.PerkSparkle(helps: true));
        perkNegativeParticle = Add(BoosterLooks.PerkSparkle(helps: false));
        stunParticleForSleep = Add(BoosterLooks.Dozing());
        stunParticleForSlick = Add(BoosterLooks.Sliding());
        stunSabotageParticle = Add(BoosterLooks.Sabotaged());
        dazedParticle = Add(BoosterLooks.Dazed());
        arrivalParticle = Add(BoosterLooks.BeamFlash());
        oilSpray = Add(BoosterLooks.OilSpray());
        sleepParticle = Add(BoosterLooks.SleepWave());
        shockWaveParticle = Add(BoosterLooks.ShockWave());
        slickParticle = Add(BoosterLooks.OilPatch());
        shieldParticle = Add(new ShieldBubble { Active = false });
        strafingWindParticle = Add(BoosterLooks.StrafingWind());
        carHitDebris = Add(BoosterLooks.Debris());
        beamBoosterHelper = Add(new BeamBoosterHelper { Active = false });
        sleepAbilityCircleDrawer = Add(new AbilityCircleDrawer(BoosterLooks.SleepColour) { Active = false });
        shokcWaveAbilityCircleDrawer = Add(new AbilityCircleDrawer(BoosterLooks.ShockColour) { Active = false });
    }

    public Particles turboParticle => turboVisualManager.turboParticle;

    Actor FrontSensor => field ??= (Actor)CarController.Object.Child("Sensors")!.Child("frontSensor")!;
    Vector3 PlaceOf(string part) => ((Actor)CarController.Object.Child(part)!).Position;

    public void OnPerkUsed(float coolDown)
    {
        SetPerkParticleDuration(positive: true);
        if (IsPlayer)
            Play("diamond");
    }

    public void HandleExposedOtherCarPerk(Perk perk) => SetPerkParticleDuration(positive: false);
    public void SetPerkParticleDuration(bool positive) => (positive ? perkPositiveParticle : perkNegativeParticle).Replay();

    void ShowAt(string part, Actor effect)
    {
        effect.Position = PlaceOf(part);
        effect.Replay();
    }

    internal void Play(string sound) => voice.PlayOneShot(SoundBank.Find(sound));

    void ShowTurbo(bool perfect)
    {
        turboActive = true;
        turboVisualManager.StartTurboSound(perfect);
    }

    void HideTurbo()
    {
        turboActive = false;
        turboVisualManager.CloseTurboSound();
    }

    void ShowSleepWave(float range)
    {
        sleepParticle.Position = PlaceOf("COM") + Vector3.UnitY * SleepWaveHeight;
        ShowWave(sleepParticle, range);
    }

    static void ShowWave(Actor wave, float range)
    {
        wave.Below<WaveRings>()!.Range = range;
        wave.Replay();
    }

    /// <summary>Only the player's car shakes it. False when it should, and the camera has no shaker.</summary>
    bool ShakeCamera(float seconds = ShakeSeconds)
    {
        if (!IsPlayer)
            return true;
        _cameraShake?.Shake(seconds);
        return _cameraShake != null;
    }

    /// <summary>An opponent comments with one of these; the player's car shows nothing.</summary>
    void Emote(EmojiType?[] choice)
    {
        if (!IsPlayer && Dice.Pick(choice) is { } emoji)
            BossRacerIndicator.Instance?.HandleEmoji(CarController, emoji);
    }

    /// <summary>Something left on the road has caught a rival: an opponent gloats, the player is praised.</summary>
    void Triumph(EmojiType?[] choice)
    {
        if (IsPlayer)
            playerCarAbilityViewController?.ShowPerfectSprite();
        else
            Emote(choice);
    }

    static RaceRatingOfPlayersUI? StandingsPanel => Scenes.Find<RaceRatingOfPlayersUI>(alsoHidden: true);

    internal static RaceRatingPlayerUI? StandingsRowOf(CarController car) =>
        StandingsPanel?.PanelCarStatisticsDict.FirstOrDefault(row => row.Key.Car == car).Value;

    static void SelectInStandings(CarController car)
    {
        if (StandingsRowOf(car) is { } row)
            StandingsPanel!.OnClickedPlayerRatingText(row);
    }

    /// <summary>Warns the player of what an opponent has dropped or fired.</summary>
    public void CreateOffScreenIndicator(Actor target, Picture? sprite, bool showIfBehind)
    {
        if (PlayerFinishedRace || IsPlayer || _playerEliminated || GameUiController.Instance is not { } screen)
            return;
        target.Get<OffScreenIndicatorReference>().Indicator = screen.OffScreenIndicatorParent.Add(new OffScreenIndicator
        {
            ForegroundSprite = sprite,
            Target = target,
            ShowIfBehind = showIfBehind,
            ProgressDistance = TrackDistance - PositioningCar.LapLength * (CarController.PositioningCar.CurrentLap - 1),
        });
    }
}
