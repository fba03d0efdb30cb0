namespace Kerbstorm;

/// <summary>Turns the showroom's car while its element is dragged. Each visit begins with the same view.</summary>
public sealed class GarageCamera(NeonHall hall) : Component
{
    const float DegreesPerUnit = .5f;

    protected override void OnCreated() => Element.Dragged = () => hall.Angle -= Pointer.Movement.X * DegreesPerUnit;

    protected override void OnShown() => hall.Angle = NeonHall.RestingAngle;
}
