namespace Kerbstorm;

/// <summary>Flames and sound of a turbo.</summary>
public class TurboVisualManager : Component
{
    public void StartTurboSound(bool perfect) { }
    public void CloseTurboSound() { }
}
