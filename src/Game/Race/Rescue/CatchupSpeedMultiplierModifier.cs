namespace Kerbstorm;

/// <summary>Speeds up opponents far behind the player, and holds back those far ahead.</summary>
public class CatchupSpeedMultiplierModifier : Component
{
    public const float AheadStartDistance = 25;
    public const float AheadEndDistance = 50;
    public const float BehindStartDistance = -5;
    public const float BehindEndDistance = -20;
    public const float AheadRange = 25;
    public const float BehindRange = 15;
    public const float ModifierAtMaxDistanceAhead = 0.85f;
    public const float ModifierAtMaxDistanceBehind = 1.5f;
    public const float CheckInterval = 2;
}
