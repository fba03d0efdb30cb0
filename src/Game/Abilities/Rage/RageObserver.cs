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

    public void AddRageValue(float amount)
    {
        if (!rageInitiliazed || rageActivated || inCoolDown)
            return;
        Change(amount);
        if (RageValue < MaximumRageValue || fillMax)
            return;
        OnRageSliderFull?.Invoke();
        fillMax = true;
    }

    public void DecreaseRageValue(float amount) => Change(-amount);

    void Change(float by)
    {
        RageValue = Math.Clamp(RageValue + by, 0, MaximumRageValue);
        OnRageValueChanged?.Invoke(this, Owner);
    }

    public void RageStarted()
    {
        fillMax = false;
        rageActivated = true;
        OnRageStarted?.Invoke(this, Owner);
    }

    public void RageFinished()
    {
        rageActivated = false;
        OnRageFinished?.Invoke(this, Owner);
    }

    public void HandeRageIntilized()
    {
        rageInitiliazed = true;
        OnRageInitiliazed?.Invoke(this);
    }

    public bool IsRageUsable() => rageInitiliazed && !rageActivated && RageValue >= MaximumRageValue;

    public void ActivateRage()
    {
        if (IsRageUsable())
            OnRageActivated?.Invoke(this, Owner);
        else
            OnRageCannotUse.Tell("RageNotReady", "Rage Is Not Ready");
    }

    /// <summary>The rest after a rage.</summary>
    public void StartFirstCoolDown()
    {
        var host = Routine.GetRoutine();
        FirstCoolDownStartedOfRage?.Invoke(this);
        host.Run(host.CountdownRoutine(firstCoolDownTime, left => OnLastValueAtFirstCoolDown?.Invoke(this, left), () =>
        {
            FirstCoolDownCompletedOfRage?.Invoke(this);
            inCoolDown = false;
            host.Object.Destroy();
        }));
    }
}
