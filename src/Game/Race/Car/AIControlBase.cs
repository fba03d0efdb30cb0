namespace Kerbstorm;

public abstract class AIControlBase : Component
{
    public virtual float Horizontal { get; protected set; }
    public virtual float Vertical { get; protected set; }
    public virtual bool Brake { get; protected set; }
}
