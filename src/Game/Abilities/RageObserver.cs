namespace Kerbstorm;

/// <summary>The rage meter of one car: it fills through the race, can be fired when full, and rests before it fills again.</summary>
public class RageObserver
{
    public const float MaximumRageValue = 100;
    public const float firstCoolDownTime = 5;
    public const float rageTime = 5;
    public const float rageCooldDownTime = 5;

    public CarController Owner = null!;
    public float RageValue { get; private set; }
    /// <summary>Fired.</summary>
    public Action<RageObserver, CarController>? OnRageActivated;
    public Action<RageObserver, CarController>? OnRageValueChanged;
    public Action<RageObserver, CarController>? OnRageFinished;
    public Action<RageObserver, CarController>? OnRageStarted;
    /// <summary>It takes values from now on.</summary>
    public Action<RageObserver>? OnRageInitiliazed;
    /// <summary>Why it could not be fired.</summary>
    public Action<string>? OnRageCannotUse;
    public Action? OnRageEffectFinished;
    public bool rageActivated;
    public bool rageInitiliazed;
    public Action? OnRageSliderFull;
    public bool inCoolDown;
    public bool fillMax;
    /// <summary>With the seconds left of the rest.</summary>
    public Action<RageObserver, float>? OnLastValueAtFirstCoolDown;
    public Action<RageObserver>? FirstCoolDownCompletedOfRage;
    public Action<RageObserver>? FirstCoolDownStartedOfRage;

    public void AddRageValue(float amount) => throw new NotImplementedException();
    public void DecreaseRageValue(float amount) => throw new NotImplementedException();
    public void RageStarted() => throw new NotImplementedException();
    public void RageFinished() => throw new NotImplementedException();
    public void HandeRageIntilized() => throw new NotImplementedException();
    public bool IsRageUsable() => rageInitiliazed && !rageActivated && RageValue >= MaximumRageValue;
    public void ActivateRage() => throw new NotImplementedException();
    public void StartFirstCoolDown() => throw new NotImplementedException();
}
