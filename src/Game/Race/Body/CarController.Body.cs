namespace Kerbstorm;

partial class CarController
{
    /// <summary>The body that is seen; known one second after it was built.</summary>
    public Model? BaseView { get; private set; }
    public bool CarIsVisible => BaseView?.IsInView ?? false;

    public void SetCarSkin(CarSkin carSkin, CarPreset carPreset, RacerCarSkinSettings settings) => throw new NotImplementedException();
    public void SetCarSkinPlayerCarData(CarSkin carSkin, CarPreset carPreset, PlayerCarData playerCarData, bool isMenuScene) => throw new NotImplementedException();
    public virtual void SetColor(CarColorPreset color) => throw new NotImplementedException();
}
