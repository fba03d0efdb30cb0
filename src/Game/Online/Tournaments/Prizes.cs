namespace Kerbstorm;

public sealed class Prizes
{
    /// <summary>By place, the winner's first.</summary>
    public Prize[] CurrentPrizes = [];
}
