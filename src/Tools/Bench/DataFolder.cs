namespace Tools;

/// <summary>A folder for the saved state of one measurement.</summary>
sealed class DataFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("kerbstorm").FullName;

    /// <summary>With a player who has every league open and can pay for it, and has signed in before.</summary>
    public DataFolder Played()
    {
        using var session = Session.Open(Path);
        Host.Start();
        new MadeUpPlayer { Level = 15, Coins = 100_000_000 }.OpenMenu();
        Host.Advance(5);
        return this;
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
