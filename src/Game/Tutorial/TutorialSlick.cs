namespace Kerbstorm;

public class TutorialSlick : Component
{
    public CarController? TargetCarController;
    public Func<Particles>? ParticleTemplate;
}
