using System.Text.Json;

namespace Tools;

/// <summary>The dull half of looking at every page.</summary>
static class PagesCommand
{
    public const string Usage =
        "pages [NAME…] [--language de|all] [--size 540x960] [--presses [--once]] [--json]   opens pages without a window; "
        + "names texts and buttons that do not fit; --presses: reads what follows a press of each button instead, and names what "
        + "pressing on spends, starts or leaves, and what refuses it; --once: without pressing on";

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
        var presses = arguments.Has("presses") ? new PagePresses(goesOn: !arguments.Has("once")) : null;
        var findings = (
            from language in languages
            from page in pages
            from found in Read(page, language, presses)
            let finding = found.Finding
            select new { page = found.Place, language = language.Code, kind = $"{finding.Flaw}", element = finding.Element, detail = finding.Detail }
        ).ToList();

        if (arguments.Has("json"))
            Console.WriteLine(JsonSerializer.Serialize(new { pages = pages.Count, findings }));
        else
        {
            foreach (var found in findings)
                Console.WriteLine($"{found.page} ({found.language}): {found.kind}: {found.element} {found.detail}");
            string pressed = presses == null ? "" : $"{presses.Count} presses, ";
            Console.WriteLine($"{pages.Count} pages, {pressed}{findings.Count} findings");
        }
        return findings.Count == 0 ? 0 : 1;
    }

    static IEnumerable<(string Place, Finding Finding)> Read(string page, Language language, PagePresses? presses)
    {
        void Open() => Gallery.Open(page, language);
        return presses == null
            ? Proofreader.Read(Open).Select(finding => (page, finding))
            : presses.Try(Open).Select(found => ($"{page}, after {found.Button}", found.Finding));
    }
}
