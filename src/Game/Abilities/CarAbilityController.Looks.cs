namespace Kerbstorm;

partial class CarAbilityController
{
    public Particles? perkPositiveParticle;
    public Particles? perkNegativeParticle;
    public Particles? stunParticleForSleep;
    public Particles? stunParticleForSlick;
    public Particles? stunSabotageParticle;
    public Particles? turboParticle;
    public Particles? sleepParticle;
    public Actor? shieldParticle;
    public Particles? shockWaveParticle;
    public Particles? slickParticle;
    public Particles? beamParticle;
    public Particles? strafingWindParticle;
    public Particles? carHitDebris;
    public BeamBoosterHelper? beamBoosterHelper;
    public AbilityCircleDrawer? shokcWaveAbilityCircleDrawer;
    public AbilityCircleDrawer? sleepAbilityCircleDrawer;
}
