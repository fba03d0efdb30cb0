namespace Kerbstorm;

/// <summary>The passive trait of a car model.</summary>
public abstract class Perk : Component
{
}
