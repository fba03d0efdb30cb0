namespace Tools;

/// <summary>Something that the player has done, and what it brings by the tables. Fees and prices are below 0.</summary>
sealed record Due(string Reason, Goods Goods)
{
    public Due(string reason, string what, int amount) : this(reason, new Goods().With(what, amount)) { }

    /// <summary>Where it comes from, in a word for the figures.</summary>
    public string? Source { get; init; }

    public List<Draw> Draws { get; init; } = [];
    /// <summary>Paid once if there is no room for all of those cards.</summary>
    public int CoinsForRest { get; init; }

    public override string ToString() => $"{Reason}: {Goods}{string.Concat(Draws.Select(draw => $" {draw.Count} cards by chance"))}";

    /// <summary>Cards that chance gives to any of several cars or boosters, as far as they have room.</summary>
    /// <param name="Most">Cards that one of them can hold.</param>
    /// <param name="Named">The one that must be full before any other gets some.</param>
    public sealed record Draw(int Count, List<string> Ids, int Most, string? Named = null);
}
