namespace Kerbstorm;

/// <summary>Makes a car that was put back a ghost until nobody stands in its way.</summary>
public partial class CarTransparentMaker : Component
{
    public CarController CarController = null!;
    public int CarMask;

    public void Init(CarController car) => throw new NotImplementedException();
    public void SetTransculent() => throw new NotImplementedException();
    public void SetDefault() => throw new NotImplementedException();
}
