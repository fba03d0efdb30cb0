using System.Globalization;

namespace Tools;

/// <summary>What follows a command: names, and options such as <c>--size 540x960</c>. An option without a value is a switch.</summary>
sealed class Arguments
{
    readonly Dictionary<string, string> options = [];

    /// <param name="switches">Options that take no value.</param>
    public Arguments(IReadOnlyList<string> words, params string[] switches)
    {
        for (int i = 0; i < words.Count; i++)
        {
            if (!words[i].StartsWith("--"))
            {
                Names.Add(words[i]);
                continue;
            }
            var option = words[i][2..];
            options[option] = switches.Contains(option) || i + 1 == words.Count ? "" : words[++i];
        }
    }

    public List<string> Names { get; } = [];

    public bool Has(string option) => options.ContainsKey(option);
    public string Text(string option, string otherwise) => options.GetValueOrDefault(option, otherwise);
    public string? Given(string option) => options.GetValueOrDefault(option);
    public string[]? List(string option) => Given(option) switch { null => null, "none" => [], var text => text.Split(',') };

    public string? OneOf(string option, params string[] words) =>
        Given(option) is not { } word ? null
        : words.Contains(word) ? word
        : throw new WrongOption($"--{option} is {string.Join(" or ", words)}.");

    public int? Whole(string option, int least, int most) =>
        Given(option) is not { } text ? null
        : int.TryParse(text, out int number) && number >= least && number <= most ? number
        : throw new WrongOption($"--{option} is a number from {least} to {most}.");

    /// <summary>The remote switches of the game.</summary>
    public Dictionary<string, string> Switches => (List("switches") ?? [])
        .Select(pair => pair.Split('=') is [var name, ("Yes" or "No") and var value]
            ? KeyValuePair.Create(name, value)
            : throw new WrongOption("--switches is written like this: TutorialMessageBoxShow=No,TutorialFilm=Yes"))
        .ToDictionary();

    public (int Width, int Height) Size => Text("size", "540x960").Split('x') is [var width, var height] ? (int.Parse(width), int.Parse(height)) : (540, 960);
    public float Number(string option, float otherwise) => options.TryGetValue(option, out var text) ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;
}
