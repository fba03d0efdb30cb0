namespace Kerbstorm;

/// <summary>A car that a level opens.</summary>
public sealed class UnlockedCar : UnlockedCard
{
    public void SetUnlockedCar(CarPreset car) => Show(car);
}
