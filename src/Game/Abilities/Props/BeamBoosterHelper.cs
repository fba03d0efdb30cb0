namespace Kerbstorm;

/// <summary>Tells whether the place where a beam would land is free.</summary>
public class BeamBoosterHelper : Actor
{
    public bool onCollisionStayAtCar { get; private set; }
}
