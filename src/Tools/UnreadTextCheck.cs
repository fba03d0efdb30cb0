using System.Text.RegularExpressions;

namespace Tools;

/// <summary>A menu text that no code asks for is dead, or another is shown in its place.</summary>
static partial class UnreadTextCheck
{
    const string Table = "Interface";

    /// <param name="source">The code that may ask.</param>
    public static IEnumerable<string> Problems(string source)
    {
        var quoted = Quoted.Matches(source).Select(match => match.Groups["text"].Value).ToHashSet();
        var patterns = quoted.Where(text => Hole.IsMatch(text)).Select(PatternOf).Where(pattern => pattern != null).ToList();
        return
            from key in Json.ReadFile<Dictionary<string, string>>(Content.File($"Texts/en/{Table}.json"))!.Keys
            let phrase = key.EndsWith("_One") ? key[..^"_One".Length] : key // of the two forms, code names the other
            where !quoted.Contains(phrase) && !IsJoined(phrase, quoted) && !patterns.Exists(pattern => pattern!.IsMatch(phrase))
            select $"Texts/en/{Table}.json, {key}: nothing shows this text";
    }

    /// <summary>Put together from two quoted texts, as in key + "Title".</summary>
    static bool IsJoined(string key, HashSet<string> quoted) =>
        Enumerable.Range(1, key.Length - 1).Any(cut => quoted.Contains(key[..cut]) && quoted.Contains(key[cut..]));

    /// <summary>None for a text that is no key.</summary>
    static Regex? PatternOf(string quoted)
    {
        var parts = Hole.Split(quoted);
        return parts.All(part => KeyPart.IsMatch(part)) && parts[0] != "" ? new($"^{string.Join(".+", parts)}$") : null;
    }

    [GeneratedRegex(@"""(?<text>[^""\\\r\n]*)""")]
    private static partial Regex Quoted { get; }

    [GeneratedRegex(@"\{[^{}]*\}")]
    private static partial Regex Hole { get; }

    [GeneratedRegex(@"^\w*$")]
    private static partial Regex KeyPart { get; }
}
