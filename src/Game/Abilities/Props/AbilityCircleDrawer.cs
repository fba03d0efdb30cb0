namespace Kerbstorm;

/// <summary>Shows how far a booster reaches.</summary>
public class AbilityCircleDrawer : Actor
{
    public Actor followTarget = null!;
    public CarController ourCarController = null!;
    public List<CarController> exposes = [];
    public float distance;

    /// <param name="radius">Half of what is drawn.</param>
    public void DrawCircle(float radius) => throw new NotImplementedException();
    public void ExposeDraw(float distance) => this.distance = distance;
    public void CloseThis(CarController car) => throw new NotImplementedException();
}
