namespace Kerbstorm;

/// <summary>The keys that stand for a swipe.</summary>
static class LaneKeys
{
    public static bool LeftWentDown => Keyboard.WentDown(Key.Left) || Keyboard.WentDown(Key.A);
    public static bool RightWentDown => Keyboard.WentDown(Key.Right) || Keyboard.WentDown(Key.D);
    public static bool AnyWentDown => LeftWentDown || RightWentDown;
}
