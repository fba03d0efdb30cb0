using System.Text.Json;

namespace Tools;

/// <summary>The dull half of looking at every page.</summary>
static class PagesCommand
{
    public const string Usage =
        "pages [NAME…] [--language de|all] [--size 540x960] [--json]   opens pages without a window; names texts and buttons that do not fit";

    public static int Run(Arguments arguments)
    {
        string code = arguments.Text("language", "en");
        var languages = Texts.Languages.Where(language => code == "all" || language.Code == code).ToList();
        if (languages.Count == 0)
            return Program.Fail($"There is no language {code}.");
        if (arguments.Names.Find(name => !Gallery.Below(name).Any()) is { } unknown)
            return Program.Fail($"The gallery has no {unknown}.");
        List<string> pages = [.. arguments.Names.Count == 0 ? Gallery.Names : arguments.Names.SelectMany(Gallery.Below)];

        Canvas.Resize(arguments.Size.Width, arguments.Size.Height);
        var findings = (
            from language in languages
            from page in pages
            from finding in Proofreader.Read(() => Gallery.Open(page, language))
            select new { page, language = language.Code, kind = $"{finding.Flaw}", element = finding.Element, detail = finding.Detail }
        ).ToList();

        if (arguments.Has("json"))
            Console.WriteLine(JsonSerializer.Serialize(new { pages = pages.Count, findings }));
        else
        {
            foreach (var found in findings)
                Console.WriteLine($"{found.page} ({found.language}): {found.kind}: {found.element} {found.detail}");
            Console.WriteLine($"{pages.Count} pages, {findings.Count} findings");
        }
        return findings.Count == 0 ? 0 : 1;
    }
}
