namespace Backend;

public sealed partial class Client
{
    sealed class Watch(string path, TreeEvent on, Action<Node> handler)
    {
        public string Path => path;
        public TreeEvent On => on;
        public Action<Node> Handler => handler;
        public Node? Seen;
    }

    readonly List<Watch> watches = [];
    int noticed;

    public void ReadTree(string path, Action<Node>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.Tree(path), [path]);

    /// <summary>The last children of a node by the value of one of their own children, in ascending order.</summary>
    /// <param name="equalTo">None: all values.</param>
    public void QueryTree(string path, string orderBy, object? equalTo, int last, Action<List<Node>>? done = null, Action<CallError>? failed = null)
        => Send(done, failed, _ => world.Tree(path).Query(orderBy, equalTo, last), [path, orderBy, equalTo, last]);

    /// <summary>
    /// Reports changes from now on. What a call has caused is reported after that call's answer. The same handler given
    /// twice is told once.
    /// </summary>
    public void Listen(string path, TreeEvent on, Action<Node> handler)
    {
        watches.RemoveAll(watch => watch.Path == path && watch.On == on && watch.Handler == handler);
        watches.Add(new(path, on, handler));
        noticed = -1;
    }

    /// <summary>Forgets all listeners at this path and below.</summary>
    public void StopListening(string path) => watches.RemoveAll(watch => watch.Path == path || watch.Path.StartsWith(path + "/", StringComparison.Ordinal));

    void Notify()
    {
        if (noticed == world.Revision || watches.Count == 0 || player == null || Offline)
            return;
        noticed = world.Revision;
        foreach (var watch in watches.ToArray())
        {
            var now = world.Tree(watch.Path);
            var before = watch.Seen;
            watch.Seen = now;
            var news = watch.On switch
            {
                TreeEvent.Value => before?.Equals(now) == true ? [] : [now],
                TreeEvent.ChildAdded => now.Children.Where(child => before?[child.Key].Exists != true),
                _ => before?.Children.Where(child => !now[child.Key].Exists) ?? [],
            };
            foreach (var node in news.ToArray())
                if (watches.Contains(watch))
                    Guarded(() => watch.Handler(node));
        }
    }
}
