using System.Text.Json.Nodes;

namespace Tools;

/// <summary>The licences of all that a release contains. What its package lacks is kept in docs/licences.</summary>
static class Licences
{
    const string Notices = "THIRD-PARTY-NOTICES.md", RuntimePack = "Microsoft.NETCore.App.Runtime.";

    /// <summary>For the system that was published last.</summary>
    public static void Write(string system, string folder)
    {
        Directory.CreateDirectory(folder);
        File.Copy(Path.Combine(ReleaseCommand.Home, Notices), Path.Combine(folder, Notices));
        // Packages of one maker share theirs.
        foreach (var names in Packages(system).GroupBy(package => TextOf(package.Name, package.Path), package => package.Name))
            File.WriteAllText(Path.Combine(folder, names.First() + ".txt"), $"For {string.Join(", ", names)}:\n\n{names.Key}");
    }

    static IEnumerable<(string Name, string Path)> Packages(string system)
    {
        var list = Path.Combine(ReleaseCommand.Home, "artifacts", "obj", "Desktop", "project.assets.json");
        var restored = JsonNode.Parse(File.ReadAllText(list))!;
        var store = restored["packageFolders"]!.AsObject().First().Key;
        string PathOf(string name, string version) => Path.Combine(store, name.ToLowerInvariant(), version);

        var packs = restored["project"]!["frameworks"]!.AsObject().First().Value!["downloadDependencies"]!.AsArray();
        var runtime = packs.First(pack => pack!["name"]!.ToString() == RuntimePack + system)!;
        yield return ("dotnet", PathOf(RuntimePack + system, runtime["version"]!.ToString().Trim('[', ']').Split(',')[0]));

        var packages = restored["targets"]!.AsObject().First(target => target.Key.EndsWith(system)).Value!.AsObject();
        foreach (var (package, parts) in packages)
            if (parts!["type"]!.ToString() == "package" && GivesFiles(parts) && package.Split('/') is [var name, var version])
                yield return (name, PathOf(name, version));
    }

    static bool GivesFiles(JsonNode parts) => new[] { "runtime", "native" }
        .SelectMany(kind => parts[kind]?.AsObject().Select(file => file.Key) ?? [])
        .Any(file => !file.EndsWith("_._")); // which stands for none

    static string TextOf(string name, string package)
    {
        string[] files = [.. Directory.EnumerateFiles(package, "LICENSE*"), .. Directory.EnumerateFiles(package, "THIRD-PARTY-NOTICES*")];
        if (files is [])
        {
            var kept = Directory.EnumerateFiles(Path.Combine(ReleaseCommand.Home, "docs", "licences"));
            files = [.. kept.Where(file => name.StartsWith(Path.GetFileNameWithoutExtension(file)))];
        }
        return files is not [] ? string.Join("\n\n", files.Select(File.ReadAllText))
            : throw new FileNotFoundException($"The package {name} brings no licence: docs/licences needs its text.");
    }
}
