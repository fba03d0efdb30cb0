namespace Kerbstorm;

/// <summary>The boosters, the perk and the rage of one car, and all that they do to it.</summary>
public partial class CarAbilityController : Actor
{
}
