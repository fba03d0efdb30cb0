namespace Kerbstorm;

/// <summary>For particles that are used once and outlive what threw them.</summary>
public static class ParticleExtensions
{
    public static void PlayClean(this Particles particles, float destroyTime, bool detach)
    {
        particles.DestroyClean(destroyTime, detach, stop: false);
        particles.Active = true;
        if (!particles.IsPlaying)
            particles.Play();
    }

    public static void DestroyClean(this Particles particles, float destroyTime, bool detach, bool stop)
    {
        if (stop)
            particles.Stop();
        if (detach)
            particles.MoveUnder(null);
        particles.After(destroyTime, particles.Destroy);
    }
}
