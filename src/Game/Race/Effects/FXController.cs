namespace Kerbstorm;

/// <summary>Smoke, skid marks, sparks and crash sounds, lent to the cars of a race.</summary>
public class FXController : Singleton<FXController>
{
    public bool TutorialModeOn;
    public Particles? AsphaltSmokeParticles;
    public Particles? RainTrailParticles;
    public Particles? GroundSmokeParticles;
    public Particles? SparkParticles;
    public Particles? confettiParticle;
    public int hitParticleCount = 100;
    public int debrisParticleCount = 100;
    public int MaxAudioSources = 10;
    /// <summary>Before the same car is heard crashing again, seconds.</summary>
    public float MinTimeBetweenSounds = 1;

    public Particles? CurrentAsphaltParticle { get; private set; }
    public Particles? GetAspahaltParticles => AsphaltSmokeParticles;
    public Particles? GetRainTrailParticles => RainTrailParticles;
    public Particles? GetGroundParticles => GroundSmokeParticles;
    public Particles? GetConfettiParticle => confettiParticle;

    protected override void AwakeSingleton() { }

    public Trail GetTrail(Vector3 startPosition) => throw new NotImplementedException();
    public void SetFreeTrail(Trail trail) => throw new NotImplementedException();
    public Particles? GetHitParticleFromPool() => throw new NotImplementedException();
    public void AddHitParticleToPoll(Particles particle) => throw new NotImplementedException();
    public Particles? GetDebrisParticleFromPool() => null;
    public void PlayCollisionSound(CarController car, Contact collision) => throw new NotImplementedException();
}
