using System.Text.Json;
using System.Text.Json.Nodes;

namespace Backend;

public sealed partial class Client
{
    /// <param name="id">Custom ids and device ids are the same kind of key to an account.</param>
    public void Login(string id, bool create, Action<LoginResult>? done = null, Action<CallError>? failed = null)
        => SendOpen(LogIn(done), failed, () => world.Login(id, create, Country), [id, create]);

    /// <param name="code">The one-time code of the platform's own sign-in.</param>
    public void LoginPlatform(string code, Action<LoginResult>? done = null, Action<CallError>? failed = null)
        => SendOpen(LogIn(done), failed, () => world.LoginPlatform(code), []);

    /// <summary>The id moves here from any other account.</summary>
    public void Link(string id, Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, me => world.Link(me, id, force: true), [id]);

    public void LinkPlatform(string code, Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, me => world.LinkPlatform(me, code), []);

    public void Unlink(string id, Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, me => world.Unlink(me, id), [id]);

    public void ReadTitleId(Action<string>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, world.TitleId, []);

    public void ReadProfile(string playerId, ProfileParts parts, Action<Profile>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.Profile(playerId, parts), [playerId, parts]);

    public void UpdateDisplayName(string name, Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, me => world.Rename(me, name), [name]);

    /// <summary>Is the service there? Needs no login.</summary>
    public void Ping(Action? done = null, Action<CallError>? failed = null) => SendOpen(Plain(done), failed, () => true, []);

    /// <param name="playerId">None: the own data. Of others only the public records are given.</param>
    /// <param name="keys">None: all. Keys that do not exist are missing in the answer.</param>
    public void ReadUserData(string? playerId, IReadOnlyCollection<string>? keys,
        Action<Dictionary<string, string>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, me => world.UserData(me, playerId ?? me, keys), [playerId, keys]);

    /// <param name="data">A key without a text is removed.</param>
    public void UpdateUserData(IReadOnlyDictionary<string, string?> data, IReadOnlyCollection<string>? removed = null,
        Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, me => world.UpdateUserData(me, data, removed ?? []), [data, removed]);

    /// <param name="keys">None: all.</param>
    public void ReadTitleData(IReadOnlyCollection<string>? keys, Action<Dictionary<string, string>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.TitleData(keys), [keys]);

    /// <param name="version">There is one catalogue, whatever version is asked for.</param>
    public void ReadCatalog(string? version, Action<IReadOnlyList<CatalogItem>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.Catalog, [version]);

    public void ReadInventory(Action<List<InventoryItem>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, world.Inventory, []);

    public void ConsumeItem(string instanceId, int count, Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, me => world.Consume(me, instanceId, count), [instanceId, count]);

    public void ReportAdActivity(string kind, string placementId, string rewardId, Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, _ => world.CountActivity(kind, placementId, rewardId), [kind, placementId, rewardId]);

    public void PostStatistics(IReadOnlyCollection<Statistic> statistics, Action? done = null, Action<CallError>? failed = null)
        => Send(Plain(done), failed, me => world.PostStatistics(me, statistics), [statistics]);

    /// <summary>What was never posted is not in the answer.</summary>
    public void ReadStatistics(IReadOnlyCollection<string> names, Action<List<Statistic>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, me => world.Statistics(me).FindAll(statistic => names.Contains(statistic.Name)), [names]);

    /// <param name="start">0 is the first place.</param>
    /// <param name="version">None: the running one. The one before can be read too.</param>
    public void ReadLeaderboard(string statistic, int start, int count, int? version, ProfileParts parts,
        Action<Leaderboard>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.Top(statistic, start, count, version, parts), [statistic, start, count, version, parts]);

    public void ReadLeaderboardAround(string statistic, int count, int? version, ProfileParts parts,
        Action<Leaderboard>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, me => world.Around(me, statistic, count, version, parts), [statistic, count, version, parts]);

    public void ReadMemberships(EntityKey player, Action<List<Membership>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.Memberships(player), [player]);

    public void FindGroup(string name, Action<EntityKey>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.GroupByName(name), [name]);

    public void ApplyToGroup(EntityKey group, Action<Application>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, me => world.Apply(me, group.Id), [group]);

    public void ReadApplications(EntityKey group, Action<List<Application>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, me => world.Applications(me, group.Id), [group]);

    /// <param name="values">An object whose properties are the parameters.</param>
    /// <param name="done">Gets the result as JSON.</param>
    public void CallFunction(string function, object? values, Action<string>? done = null, Action<CallError>? failed = null) => Send(result =>
    {
        if (!world.Knows(player))
            player = null;
        done?.Invoke(result);
    }, failed, me => world.Call(me, function, JsonSerializer.SerializeToNode(values) as JsonObject ?? [])?.ToJsonString() ?? "null", [values], function);

    Action<LoginResult> LogIn(Action<LoginResult>? done) => result =>
    {
        player = result.PlayerId;
        done?.Invoke(result);
    };

    static Action<bool> Plain(Action? done) => _ => done?.Invoke();
}
