namespace Kerbstorm;

/// <summary>A boss's car that a level opens.</summary>
public sealed class UnlockedBoss : UnlockedCard
{
    public void SetUnlockedBoss(CarPreset car) => Show(car);
}
