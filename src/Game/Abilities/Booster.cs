namespace Kerbstorm;

/// <summary>One race ability of one car: its values, its cooldown and what the race screen hears of it.</summary>
public abstract class Booster : Component
{
}
