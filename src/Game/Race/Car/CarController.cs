namespace Kerbstorm;

/// <summary>A car: engine, gears, steering and the factors that boosters act on.</summary>
public partial class CarController : Component
{
}
