namespace Kerbstorm;

/// <summary>The seconds after the start in which a launch can be perfect, and the turbo that one earns.</summary>
class PerfectLaunch(CarAbilityController own) : AbilityEffect(own)
{
    const float WindowSeconds = 3.75f, RageOpensAfterwards = 0.25f;
    const float PlayerDelay = 0.25f, ShakeSeconds = 0.15f;

    Sequence? window, turbo;

    public void OpenWindow() => Restart(ref window, Window());

    IEnumerator<Wait> Window()
    {
        Own.OnPerfectLauncTimeStarted?.Invoke(Own);
        Own.PerfectLaunchActive = true;
        yield return WindowSeconds;
        Own.OnPerfectLaunchTimeFinished?.Invoke(Own);
        Own.PerfectLaunchActive = false;
        yield return RageOpensAfterwards;
        Own.rageObserver.HandeRageIntilized();
    }

    public void StartTurbo(float seconds)
    {
        StopTurbo();
        turbo = Own.Run(Turbo(seconds));
    }

    IEnumerator<Wait> Turbo(float seconds)
    {
        if (Car.IsPlayer)
        {
            yield return PlayerDelay;
            Own.ShakeCamera(ShakeSeconds);
        }
        Own.inDeparture = true;
        Own.Turbo.ShowFlames(perfect: true);
        Own.Rage.StartBarging();
        Own.meshEffectsController.SetPerfectEffect(true);
        yield return seconds * (1 + Granted(Own.perks.GetPerfectLaunchTimePercentage()));
        StopTurbo();
    }

    public void StopTurbo()
    {
        turbo?.Stop();
        if (!Own.inDeparture)
            return;
        Own.inDeparture = false;
        Own.Turbo.HideFlames();
        Own.Rage.StopBarging();
        Own.meshEffectsController.SetPerfectEffect(false);
    }
}
