namespace Kerbstorm;

public class TutorialRocket : Component
{
    public Actor? Target;
    public bool IsFirstRocket;
}
