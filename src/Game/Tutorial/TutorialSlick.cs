namespace Kerbstorm;

public class TutorialSlick : Component
{
    public CarController? TargetCarController;
    public Particles? ParticleTemplate;
}
