using System.Globalization;

namespace Backend;

/// <summary>A piece of the team tree as it was when it was read: a value, or children in the order of their keys.</summary>
public sealed class Node
{
    public string Key { get; }
    /// <summary>A text or a whole number.</summary>
    public object? Value { get; }
    public IReadOnlyList<Node> Children { get; } = [];

    internal Node(string key, object? value)
    {
        Key = key;
        Value = value;
    }

    internal Node(string key, IEnumerable<Node> children)
    {
        Key = key;
        Children = [.. children.OrderBy(child => child.Key, StringComparer.Ordinal)];
    }

    public bool Exists => Value != null || Children.Count > 0;
    /// <summary>None when there is no value.</summary>
    public string? Text => Convert.ToString(Value, CultureInfo.InvariantCulture) is { } text && Value != null ? text : null;

    /// <summary>A child that does not exist is a node without anything.</summary>
    public Node this[string key] => Children.FirstOrDefault(child => child.Key == key) ?? new(key, (object?)null);

    internal Node At(IEnumerable<string> path) => path.Aggregate(this, (node, key) => node[key]);

    internal bool Equals(Node other) => Key == other.Key && Equals(Value, other.Value)
        && Children.Count == other.Children.Count && Children.Zip(other.Children).All(pair => pair.First.Equals(pair.Second));

    /// <summary>The children by the value of one of theirs: missing ones first, then numbers, then texts; equal ones by key.</summary>
    internal List<Node> Query(string orderBy, object? equalTo, int last) => [.. Children
        .Where(child => equalTo == null || equalTo.Equals(child[orderBy].Value))
        .OrderBy(child => child[orderBy].Value switch { null => 0, int => 1, _ => 2 })
        .ThenBy(child => child[orderBy].Value as int?)
        .ThenBy(child => child[orderBy].Value as string, StringComparer.Ordinal)
        .ThenBy(child => child.Key, StringComparer.Ordinal)
        .TakeLast(last)];
}
