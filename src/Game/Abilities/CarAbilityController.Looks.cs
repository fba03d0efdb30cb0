namespace Kerbstorm;

/// <summary>How the car shows what happens to it: on itself, through the camera and on the screen of the race.</summary>
partial class CarAbilityController
{
    const float ShakeSeconds = 0.25f;

    public readonly Particles perkPositiveParticle, perkNegativeParticle;
    public readonly Particles strafingWindParticle, carHitDebris;
    /// <summary>After a push.</summary>
    internal readonly Particles DazedParticle;
    public Particles turboParticle => turboVisualManager.turboParticle;
    public Particles stunParticleForSleep => Sleep.Dozing;
    public Particles sleepParticle => Sleep.Wave;
    public AbilityCircleDrawer sleepAbilityCircleDrawer => Sleep.Circle;
    public Particles stunParticleForSlick => Slick.Sliding;
    public Particles slickParticle => Slick.Patch;
    public Particles shockWaveParticle => ShockWave.Wave;
    public AbilityCircleDrawer shokcWaveAbilityCircleDrawer => ShockWave.Circle;
    public Particles stunSabotageParticle => Sabotage.Rattling;
    public ShieldBubble shieldParticle => Shield.Bubble;
    public BeamBoosterHelper beamBoosterHelper => Beam.Probe;
    public readonly Func<Actor> beamParticle = BeamLooks.Flash;

    readonly AudioSource voice;
    CameraShake? _cameraShake;

    internal Actor FrontSensor => field ??= (Actor)CarController.Object.Child("Sensors")!.Child("frontSensor")!;

    IEnumerator<Wait> FindShaker()
    {
        while (CameraController.Existing?.Object.Children.Any(part => part is Actor { Tag: Tags.FeedbackController }) != true)
            yield return Wait.Frame;
        _cameraShake = Camera.Main?.Below<CameraShake>();
    }

    public void SetTurboColor(SKColor color) => turboParticle.Colour = Tint.Hex((uint)color);

    public void OnPerkUsed(float coolDown)
    {
        SetPerkParticleDuration(positive: true);
        if (IsPlayer)
            Play("diamond");
    }

    public void HandleExposedOtherCarPerk(Perk perk) => SetPerkParticleDuration(positive: false);
    public void SetPerkParticleDuration(bool positive) => (positive ? perkPositiveParticle : perkNegativeParticle).Replay();

    internal void Play(string sound) => voice.PlayOneShot(SoundBank.Find(sound));

    /// <summary>Only the player's car shakes it. False when it should, and the camera has no shaker.</summary>
    internal bool ShakeCamera(float seconds = ShakeSeconds)
    {
        if (!IsPlayer)
            return true;
        _cameraShake?.Shake(seconds);
        return _cameraShake != null;
    }

    /// <summary>An opponent comments with one of these; the player's car shows nothing.</summary>
    internal void Emote(EmojiType?[] choice)
    {
        if (!IsPlayer && Dice.Pick(choice) is { } emoji)
            BossRacerIndicator.Instance?.HandleEmoji(CarController, emoji);
    }

    /// <summary>Something left on the road has caught a rival: an opponent gloats, the player is praised.</summary>
    internal void Triumph(EmojiType?[] choice)
    {
        if (IsPlayer)
            playerCarAbilityViewController?.ShowPerfectSprite();
        else
            Emote(choice);
    }

    static RaceRatingOfPlayersUI? StandingsPanel => Scenes.Find<RaceRatingOfPlayersUI>(alsoHidden: true);

    internal static RaceRatingPlayerUI? StandingsRowOf(CarController car) =>
        StandingsPanel?.PanelCarStatisticsDict.FirstOrDefault(row => row.Key.Car == car).Value;

    internal static void SelectInStandings(CarController car)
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
