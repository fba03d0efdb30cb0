namespace Kerbstorm;

/// <summary>Puts cars on the showroom's stage, dresses them, and sets off its lights and sparks.</summary>
public sealed class ShowroomController(NeonHall hall) : Component
{
    const float LowestSpray = .9f, HighestSpray = 1.4f, SprayVolume = .5f;

    readonly AudioSource paintSpraySource = new() { Group = Sound.Interface };

    public CarPreset? currentCarPreset { get; private set; }
    public CarBodyModel? currentCarObject { get; private set; }
    /// <summary>The livery that is seen, which may only be tried on.</summary>
    public string SkinId { get; private set; } = "";

    SKColor Neon => Tone.Of((Rarity)currentCarPreset!.carRarity);

    /// <param name="car">None: the one that is set up for the next race.</param>
    /// <param name="right">It rolls in from the right.</param>
    public void SetShowroomCar(CarPreset? car, bool right)
    {
        if (car == null)
        {
            SetDefaultCar(right);
            return;
        }
        if (car != currentCarPreset)
            hall.ResetNeon();
        currentCarPreset = car;
        var record = PlayerProfile.GetPlayerCarData(car.m_CarId);
        InstantiateRegimeUiCar(record, record.currentSkinId, from: right ? -1 : 1);
    }

    public void SetShowroomSelectedCar() => SetDefaultCar(right: true);

    public void SetSkinCurrentCar(string skinID)
    {
        if (currentCarPreset != null && skinID != SkinId)
            InstantiateRegimeUiCar(PlayerProfile.GetPlayerCarData(currentCarPreset.m_CarId), skinID);
    }

    public void SetCarColor(ColorPresetCar paint, string skinID, PlayerCarData car)
    {
        if (currentCarPreset?.m_CarId != car.carId)
            return;
        InstantiateRegimeUiCar(car, skinID);
        hall.Sparkle(paint.spriteColor);
        paintSpraySource.Pitch = Whim.Between(LowestSpray, HighestSpray);
        paintSpraySource.PlayOneShot(SoundBank.Find("oil_splash"), SprayVolume);
    }

    public void SetUpgradeParticleColor() => hall.Sparkle(Neon);

    protected override void OnCreated() => Object.Attach(paintSpraySource);

    void SetDefaultCar(bool right) => SetShowroomCar(RegimeUI.LastSetUp().Car, right);

    void InstantiateRegimeUiCar(PlayerCarData car, string skinId, int from = 0)
    {
        SkinId = skinId;
        currentCarObject = MenuCar.Body(car, skinId);
        hall.Show(currentCarObject, Neon, from);
    }
}
