namespace Kerbstorm;

/// <summary>How a car looks in rage and after a perfect launch.</summary>
public class MeshEffectsController : Component
{
    public void SetMeshShape(Model body) { }
    public void SetRageEffect(bool on) { }
    public void SetPerfectEffect(bool on) { }
}
