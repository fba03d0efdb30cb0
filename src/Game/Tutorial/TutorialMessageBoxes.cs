namespace Kerbstorm;

/// <summary>What the guide says during a race.</summary>
public class TutorialMessageBoxes : Element
{
}
