namespace Backend;

/// <summary>Players and teams as groups know them. The id of a player here is the title-player id, not the account's.</summary>
public sealed record EntityKey(string Id, string Type)
{
    public const string Player = "title_player_account", Group = "group";
}
