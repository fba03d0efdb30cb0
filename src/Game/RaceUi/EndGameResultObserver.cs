namespace Kerbstorm;

/// <summary>What the result screens remember of the race.</summary>
public static class EndGameResultObserver
{
    public static void Reset() { }
}
