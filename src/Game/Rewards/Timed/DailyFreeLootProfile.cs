namespace Kerbstorm;

public static class DailyFreeLootProfile
{
    public static bool IsClaimable() => false;
}
