namespace Kerbstorm;

public class TutorialMine : Component
{
    public Actor? Target;
}
