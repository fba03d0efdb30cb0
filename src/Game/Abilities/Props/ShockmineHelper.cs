namespace Kerbstorm;

/// <summary>A mine on the road.</summary>
public class ShockmineHelper : Actor
{
    public Shockmine Shockmine = null!;
    /// <summary>It goes off under the car that laid it, too.</summary>
    public bool activateToPlayer;
    public CarController ourCar = null!;

    public void ActivateBomb() => throw new NotImplementedException();
    public void ActivateToPlayer() => activateToPlayer = true;
}
