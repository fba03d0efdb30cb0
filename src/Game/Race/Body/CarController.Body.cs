namespace Kerbstorm;

partial class CarController : ISetColor
{
    const float BaseViewDelay = 1;

    /// <summary>The body that was built last.</summary>
    public CarBodyModel? Body { get; private set; }
    /// <summary>The body that is seen; known one second after it was built.</summary>
    public Model? BaseView { get; private set; }
    public bool CarIsVisible => BaseView?.IsInView ?? false;

    public List<SetColorForMaskMaterial> SetColorMeshes => Object.AllBelow<SetColorForMaskMaterial>();

    /// <summary>Gives a new car its lean, its sounds, its exhausts and a place for its lamps.</summary>
    /// <param name="engine">Name of an <see cref="EngineCharacter"/>.</param>
    public void AddLooks(string engine)
    {
        Object.Attach(new BodyTilt { AngleVelocityMultiplier = 0.35f, MaxAngle = 6 });
        Object.Attach(new CarSoundController { SlipSource = Object.Attach(new AudioSource()) });
        Object.Attach(new EngineSynthesiser(EngineCharacter.Named(engine)));
        (Object.Child("Egzos") ?? Object.Add(new Actor("Egzos"))).Attach(new ExhaustBackfireManager());
        CarLights = Object.Add(new Actor("CarLights") { Active = false });
    }

    public void SetCarSkin(CarSkin? carSkin, CarPreset carPreset, RacerCarSkinSettings settings)
    {
        var body = BuildBody(carSkin, carPreset, settings.colorId);
        body.Attach(new WhenStarted(() =>
        {
            Object.Below<MeshEffectsController>()?.SetMeshShape(body);
            // Under a dark sky drivers switch their lamps on by day too.
            if (Setting.Around(body) is { Surroundings.LampsOn: true })
                CarLights?.Active = true;
        }));
    }

    /// <summary>The body of a car on show.</summary>
    public void SetCarSkinPlayerCarData(CarSkin? carSkin, CarPreset carPreset, PlayerCarData playerCarData, bool isMenuScene)
    {
        BuildBody(carSkin, carPreset, playerCarData.ColourNumber);
        if (isMenuScene)
            foreach (var collider in Object.AllBelow<Collider>())
                collider.Enabled = false;
    }

    public virtual void SetColor(CarColorPreset color)
    {
        foreach (var mesh in SetColorMeshes)
            mesh.SetColor(color);
    }

    CarBodyModel BuildBody(CarSkin? skin, CarPreset preset, int colour)
    {
        CarSkinParent.Children.FirstOrDefault()?.Destroy();
        Body = CarSkinParent.Insert(CarBodyModel.Of(preset, skin, colour), 0);
        if (skin != null)
            Body.Below<CarSkinContainer>()?.SetSkinTemplate(skin.skinId);
        if (CarLights != null)
        {
            CarLights.DestroyChildren();
            CarLights.Position = Body.Position;
            foreach (var lamp in Body.MakeLamps())
                CarLights.Add(lamp);
        }
        After(BaseViewDelay, SetBaseView);
        return Body;
    }

    public void SetBaseView()
    {
        var child = CarSkinParent.Children.FirstOrDefault();
        BaseView = child as Model;
        if (BaseView == null)
            Log.Error(new InvalidOperationException(child == null ? "Child Skin is null" : "Can not Reached baseView"));
        CarTransparentMaker?.Init(this);
    }

    sealed class WhenStarted(Action call) : Component
    {
        protected override void OnStarted() => call();
    }
}
