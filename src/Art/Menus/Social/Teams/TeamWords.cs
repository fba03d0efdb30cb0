using System.Text.RegularExpressions;

namespace Kerbstorm;

/// <summary>What a team says of itself, on paper, with a pencil for those who may change it.</summary>
public sealed class TeamWords : Plate
{
    const int Short = 110; // letters; longer texts are set smaller
    const string LineOfLetters = "[!-~]{34}(?=[!-~])"; // left unbroken, it would shrink the whole text

    public readonly IconButton Change = new(Showpieces.Pencil) { Name = "Description", Right = 14, Active = false };

    readonly Label words = new()
    {
        Left = 22,
        Top = 4,
        Bottom = 8,
        Wraps = true,
        Literal = true,
        Align = Align.Left,
    };

    public TeamWords() : base(Kerbstorm.Surface.Paper) => Children = [words, Change];

    public void Show(string description, bool mayChange = false)
    {
        bool isBlank = string.IsNullOrWhiteSpace(description);
        string blank = mayChange ? MenuWords.Word("Teams_TextField") : "…";
        words.Text = isBlank ? blank : Regex.Replace(description.ReplaceLineEndings(" "), LineOfLetters, "$0 ");
        words.Colour = isBlank ? Tone.Ink.Fade(.45f) : Tone.Ink;
        words.Style = description.Length > Short ? Style.Small with { Size = Style.Fine.Size } : Style.Body;
        words.Right = mayChange ? 96 : 22;
        Change.Active = mayChange;
    }
}
