namespace Kerbstorm;

partial class GameController
{
    /// <summary>The screen of the race is open: the countdown may begin.</summary>
    public void StartRace() => throw new NotImplementedException();
    public void StartCarAbilities() => throw new NotImplementedException();
    public void ActivateAbilities() => throw new NotImplementedException();
    public void DeActivateAbilities() => throw new NotImplementedException();
    public void MakeTurboLaunchTutorial() => throw new NotImplementedException();
    public void StartPerfectLaunchForPlayerCar() => throw new NotImplementedException();
    public void CloseDeparture() => throw new NotImplementedException();
    public void TriggerParticles() => throw new NotImplementedException();
}
